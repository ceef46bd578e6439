#include "game/home/stamp_album/stamp_table.h"

#include <iterator>

#include "catalogue/rsrc_sprite.h"

namespace Home::StampAlbum {

namespace {

using Sprite = kvatRsrc::RsrcSprite::eID;
using enum StampData::eID;
using enum StampData::eRANK;

constexpr StampData kStamps[] = {
    {N01, NORMAL, Sprite::spr1000imgpst01nmlswi}, {N02, NORMAL, Sprite::spr1000imgpst02nmlsnw},
    {N03, NORMAL, Sprite::spr1000imgpst03nmlbok}, {N04, NORMAL, Sprite::spr1000imgpst04nmldns},
    {N05, NORMAL, Sprite::spr1000imgpst05nmltoy}, {N06, NORMAL, Sprite::spr1000imgpst06nmlslf},
    {N07, NORMAL, Sprite::spr1000imgpst07nmlrdo}, {N08, NORMAL, Sprite::spr1000imgpst08nmlsid},
    {N09, NORMAL, Sprite::spr1000imgpst09nmlyel}, {N10, NORMAL, Sprite::spr1000imgpst10nml5sl},
    {N11, NORMAL, Sprite::spr1000imgpst11nml3gr}, {N12, NORMAL, Sprite::spr1000imgpst12nml2sl},
    {N13, NORMAL, Sprite::spr1000imgpst13nml6tm}, {N14, NORMAL, Sprite::spr1000imgpst14nmlizr},
    {N15, NORMAL, Sprite::spr1000imgpst15nmlosr}, {N16, NORMAL, Sprite::spr1000imgpst16nmllat},
    {N17, NORMAL, Sprite::spr1000imgpst17nmlmrl}, {N18, NORMAL, Sprite::spr1000imgpst18nmlmrr},
    {R01, RARE, Sprite::spr1000imgpst19rerslp},   {R02, RARE, Sprite::spr1000imgpst20rerdnt},
    {R03, RARE, Sprite::spr1000imgpst21rerrbt},   {R04, RARE, Sprite::spr1000imgpst22rertre},
    {R05, RARE, Sprite::spr1000imgpst23rerrbn},   {SR01, SRARE, Sprite::spr1000imgpst24srered},
    {SR02, SRARE, Sprite::spr1000imgpst25srewbl}, {SR03, SRARE, Sprite::spr1000imgpst26sreyel},
    {SR04, SRARE, Sprite::spr1000imgpst27sregre}, {N19, NORMAL, Sprite::spr1000imgpst28nmlyel},
    {N20, NORMAL, Sprite::spr1000imgpst29nml3bc}, {N21, NORMAL, Sprite::spr1000imgpst30nml2mf},
    {N22, NORMAL, Sprite::spr1000imgpst31nml2gp}, {N23, NORMAL, Sprite::spr1000imgpst32nml2wb},
    {N24, NORMAL, Sprite::spr1000imgpst33nml2ry}, {N25, NORMAL, Sprite::spr1000imgpst34nml3bx},
    {N26, NORMAL, Sprite::spr1000imgpst35nml3gt}, {N27, NORMAL, Sprite::spr1000imgpst36nml3bl},
    {N28, NORMAL, Sprite::spr1000imgpst37nmlbea}, {N29, NORMAL, Sprite::spr1000imgpst38nmlyel},
    {N30, NORMAL, Sprite::spr1000imgpst39nml2wb}, {N31, NORMAL, Sprite::spr1000imgpst40nml2pb},
    {N32, NORMAL, Sprite::spr1000imgpst41nml2yp}, {N33, NORMAL, Sprite::spr1000imgpst42nmlred},
    {N34, NORMAL, Sprite::spr1000imgpst43nmlpho}, {N35, NORMAL, Sprite::spr1000imgpst44nmlhlw},
    {N36, NORMAL, Sprite::spr1000imgpst45nmlall}, {R06, RARE, Sprite::spr1000imgpst46rerbby},
    {R07, RARE, Sprite::spr1000imgpst47rerdrw},   {R08, RARE, Sprite::spr1000imgpst48rerslp},
    {R09, RARE, Sprite::spr1000imgpst49rerlov},   {R10, RARE, Sprite::spr1000imgpst50rerswi},
    {SR05, SRARE, Sprite::spr1000imgpst51sremgo}, {SR06, SRARE, Sprite::spr1000imgpst52sreblu},
    {SR07, SRARE, Sprite::spr1000imgpst53sreyng}, {SR08, SRARE, Sprite::spr1000imgpst54sreadu},
};
static_assert(std::size(kStamps) == StampData::kCount);

}  // namespace

std::span<const StampData> Stamps() {
    return kStamps;
}

}  // namespace Home::StampAlbum
