#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "engine/picture/texture.h"

// All pictures: the drawing of that name, else a look that is guessed from the name. They are shared while somebody
// uses them. Each has a texture of its own, painted at its first draw, so only what is seen gets painted.

namespace standin {

engine::TexturePtr TextureOf(kvatRsrc::RsrcPng::eID id);
bool HasSprites(kvatRsrc::RsrcPng::eID id);
std::shared_ptr<engine::SpriteList> SpritesOf(kvatRsrc::RsrcPng::eID id);  // empty for a texture without sprites

// By its name, with or without underscores; none when no sheet has it.
engine::SpritePtr SpriteNamed(std::string_view name);

// A sprite of the catalogue, any other drawing by its id, or an emoji; none when there is no such thing.
engine::SpritePtr PictureNamed(std::string_view name);

// The same picture, as large as fits into so many units.
engine::SpritePtr FittedInto(engine::Vector2 size, const engine::Sprite& sprite);

// Those whose names are this one with a number behind it, in order: the frames of a small film.
std::vector<engine::SpritePtr> FramesOf(std::string_view name);

// What shows an object or template of this name: the sprite with the same words, else the one with the longest common
// beginning in the same area, else a picture of its own.
engine::SpritePtr PictureOf(std::string_view thing);
engine::SpritePtr ListedPictureOf(std::string_view thing);  // none instead of a picture of its own

// A picture with the look of a sprite of that name, which no sheet has; in the usual size or in one of its own.
engine::SpritePtr OwnPicture(std::string_view name, engine::Vector2 size = {});

// Whether it only stands in for a drawing that nobody has made yet.
bool IsStopgap(const engine::Texture& texture);

}  // namespace standin
