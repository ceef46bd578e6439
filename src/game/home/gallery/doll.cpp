/*
 * Maps a doll to the texture and sprites of its large picture through one constant table. The
 * gallery controller loads the texture named in a row first and fetches the sprites once loading
 * is done, so the entries of a row have to fit together.
 */
#include "game/home/gallery/doll.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"

namespace Home::Gallery::Doll {

namespace {

using Game::Common::GameDefine::DollID;
using Png = kvatRsrc::RsrcPng::eID;
using enum kvatRsrc::RsrcSprite::eID;

// Rows are found by their doll and not by their position, so their order is free. The icons are
// spread over two textures, and a new row must name the one that holds its icon sprite.
constexpr DollRsrcPrm DollRsrcList[] = {
    {DollID::Mago, Png::spr1000icndol00, spr1000icndolmgo, spr0102galimgsdwmgo},
    {DollID::RedObasan, Png::spr1000icndol00, spr1000icndolred, spr0102galimgsdwred},
    {DollID::WblBoy, Png::spr1000icndol00, spr1000icndolwbl, spr0102galimgsdwwbl},
    {DollID::YelDocter, Png::spr1000icndol00, spr1000icndolyel, spr0102galimgsdwyel},
    {DollID::GrnOld, Png::spr1000icndol00, spr1000icndolgr1, spr0102galimgsdwgr1},
    {DollID::GrnYoung, Png::spr1000icndol00, spr1000icndolgr2, spr0102galimgsdwgr2},
    {DollID::BluYouth, Png::spr1000icndol00, spr1000icndolblu, spr0102galimgsdwblu},
    {DollID::PupLady, Png::spr1000icndol200, spr1000icndolpur, spr0102galimgsdwpur},
    {DollID::Grandfather, Png::spr1000icndol200, spr1000icndolgf3, spr0102galimgsdwgf3},
    {DollID::RedCat, Png::spr1000icndol00, spr1000icndolcatred, spr0102galimgsdwcatred},
    {DollID::BlkCat, Png::spr1000icndol00, spr1000icndolcatblk, spr0102galimgsdwcatblk},
    {DollID::WblCat, Png::spr1000icndol00, spr1000icndolcatwbl, spr0102galimgsdwcatwbl},
    {DollID::YelCat, Png::spr1000icndol00, spr1000icndolcatyel, spr0102galimgsdwcatyel},
    {DollID::GrnCat, Png::spr1000icndol00, spr1000icndolcatgre, spr0102galimgsdwcatgre},
    {DollID::Mother, Png::spr1000icndol00, spr1000icndolmom, spr0102galimgsdwmom},
    {DollID::Father, Png::spr1000icndol00, spr1000icndolfat, spr0102galimgsdwfat},
    {DollID::BluCat, Png::spr1000icndol200, spr1000icndolcatblu, spr0102galimgsdwcatblu},
    {DollID::Bear, Png::spr1000icndol200, spr1000icndolbea, spr0102galimgsdwbea},
    {DollID::Rat, Png::spr1000icndol200, spr1000icndolmou, spr0102galimgsdwmou},
    {DollID::Alien, Png::spr1000icndol200, spr1000icndolali, spr0102galimgsdwali},
    {DollID::GrandMother, Png::spr1000icndol200, spr1000icndolgm3, spr0102galimgsdwgm3},
    {DollID::PupCat, Png::spr1000icndol200, spr1000icndolcatpur, spr0102galimgsdwcatpur},
    {DollID::WhtGirl, Png::spr1000icndol200, spr1000icndolwht, spr0102galimgsdwwhi},
};
// This counts rows and nothing more: it would not notice one doll listed twice in place of
// another.
static_assert(std::size(DollRsrcList) == Game::Common::GameDefine::DollMax);

}  // namespace

// The search result is dereferenced at once, so the doll must have a row. The reference points
// into the constant table and stays valid for the whole run.
const DollRsrcPrm& GetDollRsrc(DollID doll) {
    return *engine::FindIn(DollRsrcList, doll, &DollRsrcPrm::_DollID);
}

}  // namespace Home::Gallery::Doll
