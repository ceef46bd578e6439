#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "engine/picture/texture.h"

// All pictures, each the drawing of its name. They are shared while somebody uses them, and painted at their first
// draw. The catalogue lists many that the game never shows: those aren't drawn, and a plain stopgap stands in for them.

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

// The catalogue's sprites whose names are this one with a number behind it, in order: the frames of a small film.
std::vector<engine::SpritePtr> FramesOf(std::string_view name);

// What shows an object or template: the drawn sprite with the same words, or with as many of its first words as there
// is one for ("prf_10_00_emo_help_mouH" shows "spr_10_00_emo_help"). Of several frames the first; none without any.
engine::SpritePtr DrawnPictureOf(std::string_view thing);
engine::SpritePtr PictureOf(std::string_view thing);  // a stopgap instead of none

// A grey square in place of a drawing. No player is to see one: a script fails that does.
engine::SpritePtr Stopgap(std::string_view name);
bool IsStopgap(const engine::Texture& texture);

}  // namespace standin
