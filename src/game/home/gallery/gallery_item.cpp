#include "game/home/gallery/gallery_item.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/lists.h"
#include "game/save/save_data_manager.h"
#include "game/system/stage_id.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/events/world_map_event_data.h"

namespace Home::Gallery::GalleryItem {

namespace {

using Game::Common::GameDefine::DollID;
using Png = kvatRsrc::RsrcPng::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = kvatRsrc::RsrcWebm::eID;
using Req = WorldMap::WorldMapDefine::RequireEventCode;
using Opt = WorldMap::WorldMapDefine::OptionalEventCode;
using Nbs = WorldMap::WorldMapDefine::NiboshiEventCode;
using enum GalleryItemType;
using enum ItemCode;

struct Item {
    ItemCode code;
    engine::EnumKey source;  // unlocks it: a video, stage, event of the map or doll that is unlocked itself
    GalleryItemPrm shown;
};

// Videos and events unlock themselves, unless another source is given.

Item Still(ItemCode code, engine::EnumKey source, Template picture, Sprite thumbnail) {
    return {code, source, {Picture, {picture}, Sound::NONE, thumbnail}};
}
Item Comic(ItemCode code, eStageID source, EpisodeComicCode comic, Sprite thumbnail) {
    return {code, source, {EpsodeComic, {comic}, Sound::NONE, thumbnail}};
}
Item Film(ItemCode code, Video video, Sound music, Sprite thumbnail, engine::EnumKey source = {}) {
    return {code, source.IsNone() ? video : source, {Movie, {video}, music, thumbnail}};
}
// Stands for the video that unlocks it.
Item Timeline(ItemCode code, Video source, Template timeline, Sound music, Sprite thumbnail) {
    return {code, source, {MovieTL, {timeline}, music, thumbnail}};
}
// A visit with fish on the world map.
Item Visit(ItemCode code, Nbs source, std::array<engine::EnumKey, 3> videos, Sound sound, Sprite thumbnail) {
    return {code, source, {MovieWMEvent, videos, sound, thumbnail}};
}
// What another event of the world map plays.
template <class Code>
Item MapEvent(ItemCode code, Code event, Sprite thumbnail, engine::EnumKey source = {}) {
    const WorldMap::WorldMapEventPrm& played = *WorldMap::WorldMapEventData::GetEvent(event);
    GalleryItemPrm shown{MovieWMEvent, {played._MovIDs[0]}, played._WavID, thumbnail};
    if (played._MovIDs[1] != Video::NONE) {
        shown._RsrcIDs[1] = played._MovIDs[1];
    }
    if (played._RsrcType == WorldMap::WorldMapEventPrm::RsrcType::Timeline) {
        shown._ItemType = MovieTLWMEvent;
        shown._RsrcIDs = {played._PrefID};
    }
    return {code, source.IsNone() ? event : source, shown};
}

// By ItemCode.
const Item kItems[] = {
    Timeline(Mgo_MovBefTutrial, Video::vid101303tut01, Template::prf101303tut01, Sound::snd1013bgm03tut01,
             Sprite::spr0102galsmnmgo01mov),
    Timeline(Mgo_MovAftTutrial, Video::vid101303tut02, Template::prf101303tut02, Sound::snd1013bgm03tut02,
             Sprite::spr0102galsmnmgo02mov),
    Timeline(Mgo_MovAlbum, Video::vid101302wldwAalbum, Template::prf101302wldwAalbum, Sound::snd1013bgm02wldwAalbum,
             Sprite::spr0102galsmnmgo03mov),
    Timeline(Mgo_MovEvening, Video::vid101303stgwBevening, Template::prf101303stgwB01evening,
             Sound::snd1013bgm03stgwBevening, Sprite::spr0102galsmnmgo04mov),
    Timeline(Mgo_MovCamera, Video::vid101302wldgAcamera, Template::prf101302wldgAcamera, Sound::snd1013bgm02wldgAcamera,
             Sprite::spr0102galsmnmgo05mov),
    Timeline(Mgo_MovPhone, Video::vid101302wldmAphone, Template::prf101302wldmAphone, Sound::snd1013bgm02wldmAphone,
             Sprite::spr0102galsmnmgo06mov),
    Film(Mgo_MovBus, Video::vid101303stginmgo, Sound::snd1013bgm03stginmgo, Sprite::spr0102galsmnmgo07mov),
    Timeline(Mgo_MovHospital, Video::vid101303stgmBhospital, Template::prf101303stgmBhospital,
             Sound::snd1013bgm03stgmBhospital, Sprite::spr0102galsmnmgo08mov),
    Still(Mgo_ClrPict, eStageID::Mago, Template::prf1013clemgo0, Sprite::spr0102galsmnmgo09img),
    Timeline(Mgo_MovEndroll, Video::vid101303stgmCend, Template::prf101303stgmCend, Sound::snd1013bgm03stgmCend,
             Sprite::spr0102galsmnmgo10mov),
    MapEvent(Mgo_EvMovOptBef06Mgo, Opt::Home_BefBluStgClr, Sprite::spr0102galsmnmgo11mov, eStageID::Blue),
    Film(Mgo_Mov09, Video::vid101302wld7Aparting, Sound::snd1013bgm02wld7Aparting, Sprite::spr0102galsmnmgo12mov,
         Opt::Mago_BefCldStg),
    MapEvent(Red_EvMovReq, Req::BefStgRed_RedLedy, Sprite::spr0102galsmnred01mov),
    Comic(Red_EpisodeComic, eStageID::Red, EpisodeComicCode::RedObasan, Sprite::spr0102galsmnred02num),
    Still(Red_ClrPict, eStageID::Red, Template::prf1013clered0, Sprite::spr0102galsmnred03img),
    MapEvent(Red_EvMovOptAftClr, Opt::RedLedy_AftStgClr, Sprite::spr0102galsmnred04mov),
    MapEvent(Red_EvMovOptBefST11, Opt::Red__BefFnlStg, Sprite::spr0102galsmnred05mov),
    MapEvent(Wbl_EvMovReq, Req::BefStgWbl_WatreBlueBoy, Sprite::spr0102galsmnwbl01mov),
    Comic(Wbl_EpisodeComic, eStageID::WaterBlue, EpisodeComicCode::WblBoy, Sprite::spr0102galsmnwbl02num),
    Still(Wbl_ClrPict, eStageID::WaterBlue, Template::prf1013clewbl0, Sprite::spr0102galsmnwbl03img),
    MapEvent(Wbl_EvMovOptAftClr, Opt::WaterBlueBoy_AftStgClr, Sprite::spr0102galsmnwbl04mov),
    MapEvent(Wbl_EvMovOptBefST11, Opt::Wbl__BefFnlStg, Sprite::spr0102galsmnwbl05mov),
    MapEvent(Yel_EvMovOptBefClr, Opt::YellowMan_BefStgClr, Sprite::spr0102galsmnyel01mov),
    MapEvent(Yel_EvMovReq, Req::BefStgYel_YellowMan, Sprite::spr0102galsmnyel02mov),
    Comic(Yel_EpisodeComic, eStageID::Yellow, EpisodeComicCode::YelDocter, Sprite::spr0102galsmnyel03num),
    Still(Yel_ClrPict, eStageID::Yellow, Template::prf1013cleyel0, Sprite::spr0102galsmnyel04img),
    MapEvent(Yel_EvMovOptAftClr, Opt::YellowMan_AftStgClr, Sprite::spr0102galsmnyel05mov),
    MapEvent(Yel_EvMovOptBefST11, Opt::Yel__BefFnlStg, Sprite::spr0102galsmnyel06mov),
    MapEvent(Grn_EvMovOptBefClr, Opt::GreenSister_BefStgClr_Rock, Sprite::spr0102galsmngre01mov),
    MapEvent(Grn_EvMovReq, Req::BefStgGrn_GreenSister, Sprite::spr0102galsmngre02mov),
    Comic(Grn_EpisodeComic, eStageID::Green, EpisodeComicCode::GrnSisters, Sprite::spr0102galsmngre03num),
    Still(Grn_ClrPict, eStageID::Green, Template::prf1013clegre0, Sprite::spr0102galsmngre04img),
    MapEvent(Grn_EvMovOptAftClr, Opt::GreenSister_AftStgClr, Sprite::spr0102galsmngre05mov),
    MapEvent(Grn_EvMovOptBefST11, Opt::Gre__BefFnlStg, Sprite::spr0102galsmngre06mov),
    MapEvent(Blu_EvMovOptBefClr, Opt::BlueMan_BefGrnStgClr_Rock, Sprite::spr0102galsmnblu01mov),
    MapEvent(Blu_EvMovOptAftClr, Opt::BlueMan_AftStgClr_Rock, Sprite::spr0102galsmnblu02mov),
    MapEvent(Blu_EvMovReq, Req::BefStgBlu_BlueMan, Sprite::spr0102galsmnblu03mov),
    Timeline(Blu_MovUFO, Video::vid101303stgbAUFO, Template::prf101303stgbAUFO, Sound::snd1013bgm03stgbAUFO,
             Sprite::spr0102galsmnblu04mov),
    Still(Blu_ClrPict, eStageID::Blue, Template::prf1013cleblu0, Sprite::spr0102galsmnblu05img),
    Comic(Blu_EpisodeComic, eStageID::Blue, EpisodeComicCode::BlueMan, Sprite::spr0102galsmnblu06num),
    MapEvent(Blu_EvMovOptBefST11, Opt::Blu__BefFnlStg, Sprite::spr0102galsmnblu07mov),
    Visit(Pur_EvMovNiboshiEnt, Nbs::PurpleLady_BefViewEntMov, {Video::vid101302evepurrA},
          Sound::snd1013sestereo02pureverA, Sprite::spr0102galsmnpur01mov),
    Visit(Pur_EvMovNiboshiSuc, Nbs::PurpleLady_GetEsaSucc,
          {Video::vid101302frepurrB0in, Video::vid101302frepurrB1red, Video::vid101302frepurrB2suc},
          Sound::snd1013sestereo02purrBsuc, Sprite::spr0102galsmnpur02mov),
    Visit(Pur_EvMovNiboshiFail, Nbs::PurpleLady_GetEsaMiss,
          {Video::vid101302frepurrB0in, Video::vid101302frepurrB1gase, Video::vid101302frepurrB2gase},
          Sound::snd1013sestereo02purrBgase, Sprite::spr0102galsmnpur03mov),
    Visit(Pur_EvMovNiboshiSucST10, Nbs::PurpleLady_GetEsaSucc_Aft10,
          {Video::vid101302frepur10A0in, Video::vid101302frepur10A1blu, Video::vid101302frepur10A2suc},
          Sound::snd1013sestereo02pur10Asuc, Sprite::spr0102galsmnpur04mov),
    Visit(Pur_EvMovNiboshiFailST10, Nbs::PurpleLady_GetEsaMiss_Aft10,
          {Video::vid101302frepur10A0in, Video::vid101302frepur10A1gase, Video::vid101302frepur10A2gase},
          Sound::snd1013sestereo02pur10Agase, Sprite::spr0102galsmnpur05mov),
    MapEvent(GranF_EvMovOptBef07Red, Opt::RedLedy_BefCldStg, Sprite::spr0102galsmngf301mov, eStageID::Cld),
    MapEvent(GranF_EvMovOptBef07Wbl, Opt::WaterBlueBoy_BefCldStg, Sprite::spr0102galsmngf302mov, eStageID::Cld),
    MapEvent(GranF_EvMovOptBef07Yel, Opt::YellowMan_BefCldStg, Sprite::spr0102galsmngf303mov, eStageID::Cld),
    MapEvent(GranF_EvMovOptBef07Gre, Opt::GreenSister_BefCldStg, Sprite::spr0102galsmngf304mov, eStageID::Cld),
    MapEvent(GranF_EvMovOptBef07Blu, Opt::BlueMan_BefCldStg_Forest, Sprite::spr0102galsmngf305mov, eStageID::Cld),
    MapEvent(GranF_EvMovOptBef07Pur, Opt::PurpleLady_BefCldStg, Sprite::spr0102galsmngf306mov, eStageID::Cld),
    MapEvent(GranF_EvMovReq07, Req::BefStgCld, Sprite::spr0102galsmngf307mov),
    Film(GranF_Mov18, Video::vid101303stginoutcld, Sound::snd1013bgm03stgincld, Sprite::spr0102galsmngf308mov),
    Still(GranF_ClrPict07, eStageID::Cld, Template::prf1013clecld0, Sprite::spr0102galsmngf309img),
    Film(GranF_Mov10, Video::vid101303stg07Bcld, Sound::snd1013bgm03stg07Bcld, Sprite::spr0102galsmngf310mov),
    Still(GranF_ClrPict08, eStageID::Yng, Template::prf1013cleyng0, Sprite::spr0102galsmngf311img),
    Film(GranF_Mov11, Video::vid101303stg08Byng, Sound::snd1013bgm03stg08Byng, Sprite::spr0102galsmngf312mov),
    Film(GranF_Mov12, Video::vid101303stg09Badu, Sound::snd1013bgm03stg09Badu, Sprite::spr0102galsmngf313mov),
    Still(GranF_ClrPict10, eStageID::Old, Template::prf1013cleold0, Sprite::spr0102galsmngf314img),
    Film(GranF_Mov14, Video::vid101303stg10Bold, Sound::snd1013bgm03stg10Bold, Sprite::spr0102galsmngf315mov),
    Film(GranF_Mov15, Video::vid101303stg11Bfnl, Sound::snd1013bgm03stg11Bfnl, Sprite::spr0102galsmngf316mov),
    Film(GranF_Mov16, Video::vid101303stg11Cend, Sound::snd1013bgm03stg11Cend, Sprite::spr0102galsmngf317mov),
    MapEvent(GranM_EvMovOptBef08GranM, Opt::GrandMother_BefYngStg, Sprite::spr0102galsmngm301mov),
    MapEvent(GranM_EvMovOptBef08Yel, Opt::Yellow_BefYngStg, Sprite::spr0102galsmngm302mov),
    MapEvent(GranM_EvMovReq08, Req::BefStgYng, Sprite::spr0102galsmngm303mov),
    MapEvent(GranM_EvMovOptBef09Park, Opt::Park_BefAduStg, Sprite::spr0102galsmngm304mov),
    MapEvent(GranM_EvMovOptBef09Yel, Opt::Yellow_BefAduStg, Sprite::spr0102galsmngm305mov),
    MapEvent(GranM_EvMovOptBef09Cedar, Opt::Cedar_BefAduStg, Sprite::spr0102galsmngm306mov),
    MapEvent(GranM_EvMovReq09, Req::BefStgAdu, Sprite::spr0102galsmngm307mov),
    Still(GranF_ClrPict09, eStageID::Adu, Template::prf1013cleadu0, Sprite::spr0102galsmngm308img),
    {BlkCat_MovOP, DollID::BlkCat, {}},  // is never shown
    MapEvent(BlkCat_EvMovReqTutrial, Req::BefTutrial, Sprite::spr0102galsmncatblk02mov),
    MapEvent(BlkCat_EvMovReqStgMgo, Req::BefStgMgo_DummyBus, Sprite::spr0102galsmncatblk03mov),
    MapEvent(BlkCat_EvMovReq10, Req::BefStgOld, Sprite::spr0102galsmncatblk04mov),
    Film(BlkCat_Mov13, Video::vid101303stginoutold, Sound::snd1013bgm03stginold, Sprite::spr0102galsmncatblk05mov),
    MapEvent(BlkCat_EvMovReq11, Req::BefStgFnl, Sprite::spr0102galsmncatblk06mov),
    Film(BlkCat_Mov17, Video::vid101303stginoutfnl, Sound::snd1013bgm03stginfnl, Sprite::spr0102galsmncatblk07mov),
    Still(RedCat_SettingPict, DollID::RedCat, Template::prf1013dolcatred01, Sprite::spr0102galsmncatred01img),
    Still(RedCat_SettingOwnerPict, DollID::RedCat, Template::prf1013dolcatred02, Sprite::spr0102galsmncatred02img),
    Still(WblCat_SettingPict, DollID::WblCat, Template::prf1013dolcatwbl01, Sprite::spr0102galsmncatwbl01img),
    Still(WblCat_SettingOwnerPict, DollID::WblCat, Template::prf1013dolcatwbl02, Sprite::spr0102galsmncatwbl02img),
    Still(YelCat_SettingPict, DollID::YelCat, Template::prf1013dolcatyel01, Sprite::spr0102galsmncatyel01img),
    Still(YelCat_SettingOwnerPict, DollID::YelCat, Template::prf1013dolcatyel02, Sprite::spr0102galsmncatyel02img),
    Still(GrnCat_SettingPict, DollID::GrnCat, Template::prf1013dolcatgre01, Sprite::spr0102galsmncatgre01img),
    Still(GrnCat_SettingOwnerPict, DollID::GrnCat, Template::prf1013dolcatgre02, Sprite::spr0102galsmncatgre02img),
    Still(Mother_SettingPict, DollID::Mother, Template::prf1013dolmom01, Sprite::spr0102galsmnmom01img),
    Still(Father_SettingPict, DollID::Father, Template::prf1013dolfat01, Sprite::spr0102galsmnfat01img),
    Still(PurCat_SettingPict, DollID::PupCat, Template::prf1013dolcatpur01, Sprite::spr0102galsmncatpur01img),
    Still(PurCat_SettingOwnerPict, DollID::PupCat, Template::prf1013dolcatpur02, Sprite::spr0102galsmncatpur02img),
    Still(WhtGirl_SettingPict, DollID::WhtGirl, Template::prf1013dolcatwhi01, Sprite::spr0102galsmnwhi01img),
    Still(BluCat_SettingPict, DollID::BluCat, Template::prf1013dolcatblu01, Sprite::spr0102galsmncatblu01img),
    Still(BluCat_SettingOwnerPict, DollID::BluCat, Template::prf1013dolcatblu02, Sprite::spr0102galsmncatblu02img),
    Still(Bear_SettingPict, DollID::Bear, Template::prf1013dolbea01, Sprite::spr0102galsmnbea01img),
    Still(Rat_SettingPict, DollID::Rat, Template::prf1013dolmou01, Sprite::spr0102galsmnmou01img),
    Still(Alien_SettingPict, DollID::Alien, Template::prf1013dolali01, Sprite::spr0102galsmnali01img),
};
static_assert(std::size(kItems) == kItemCount);

// By EpisodeComicCode.
constexpr Png kRedObasanTextures[] = {Png::spr1013dolred00, Png::spr1013dolred01};
constexpr Sprite kRedObasanPages[] = {Sprite::spr1013dolred0100, Sprite::spr1013dolred0101, Sprite::spr1013dolred0102,
                                      Sprite::spr1013dolred0103};
constexpr Png kWblBoyTextures[] = {Png::spr1013dolwbl00, Png::spr1013dolwbl01};
constexpr Sprite kWblBoyPages[] = {Sprite::spr1013dolwbl0100, Sprite::spr1013dolwbl0101, Sprite::spr1013dolwbl0102,
                                   Sprite::spr1013dolwbl0103};
constexpr Png kYelDocterTextures[] = {Png::spr1013dolyel00, Png::spr1013dolyel01};
constexpr Sprite kYelDocterPages[] = {Sprite::spr1013dolyel0100, Sprite::spr1013dolyel0101, Sprite::spr1013dolyel0102,
                                      Sprite::spr1013dolyel0103};
constexpr Png kGrnSistersTextures[] = {Png::spr1013dolgre00, Png::spr1013dolgre01, Png::spr1013dolgre02};
constexpr Sprite kGrnSistersPages[] = {Sprite::spr1013dolgre0100, Sprite::spr1013dolgre0101, Sprite::spr1013dolgre0102,
                                       Sprite::spr1013dolgre0103, Sprite::spr1013dolgre0104};
constexpr Png kBlueManTextures[] = {Png::spr1013dolblu00, Png::spr1013dolblu01};
constexpr Sprite kBlueManPages[] = {Sprite::spr1013dolblu0100, Sprite::spr1013dolblu0101, Sprite::spr1013dolblu0102,
                                    Sprite::spr1013dolblu0103};

constexpr EpisodeComicPrm kComics[] = {
    {Template::prf1013dolred01, kRedObasanTextures, kRedObasanPages},
    {Template::prf1013dolwbl01, kWblBoyTextures, kWblBoyPages},
    {Template::prf1013dolyel01, kYelDocterTextures, kYelDocterPages},
    {Template::prf1013dolgre01, kGrnSistersTextures, kGrnSistersPages},
    {Template::prf1013dolblu01, kBlueManTextures, kBlueManPages},
};

constexpr ItemCode kMago[] = {Mgo_ClrPict, Mgo_EvMovOptBef06Mgo, Mgo_Mov09};
constexpr ItemCode kRedObasan[] = {Red_EpisodeComic, Red_ClrPict, Red_EvMovOptBefST11};
constexpr ItemCode kWblBoy[] = {Wbl_EpisodeComic, Wbl_ClrPict, Wbl_EvMovOptBefST11};
constexpr ItemCode kYelDocter[] = {Yel_EpisodeComic, Yel_ClrPict, Yel_EvMovOptBefST11};
constexpr ItemCode kGrnSisters[] = {Grn_EpisodeComic, Grn_ClrPict, Grn_EvMovOptBefST11};
constexpr ItemCode kBluYouth[] = {Blu_ClrPict, Blu_EpisodeComic, Blu_EvMovOptBefST11};
constexpr ItemCode kPupLady[] = {Pur_EvMovNiboshiEnt, Pur_EvMovNiboshiSuc, Pur_EvMovNiboshiFail,
                                 Pur_EvMovNiboshiSucST10, Pur_EvMovNiboshiFailST10};
constexpr ItemCode kGrandfather[] = {GranF_EvMovOptBef07Red,
                                     GranF_EvMovOptBef07Wbl,
                                     GranF_EvMovOptBef07Yel,
                                     GranF_EvMovOptBef07Gre,
                                     GranF_EvMovOptBef07Blu,
                                     GranF_EvMovOptBef07Pur,
                                     GranF_EvMovReq07,
                                     GranF_Mov18,
                                     GranF_ClrPict07,
                                     GranF_Mov10,
                                     GranF_ClrPict08,
                                     GranF_Mov11,
                                     GranF_Mov12,
                                     GranF_ClrPict10,
                                     GranF_Mov14,
                                     GranF_Mov15,
                                     GranF_Mov16};
constexpr ItemCode kRedCat[] = {RedCat_SettingPict, RedCat_SettingOwnerPict};
constexpr ItemCode kBlkCat[] = {BlkCat_EvMovReq10, BlkCat_Mov13, BlkCat_EvMovReq11, BlkCat_Mov17};
constexpr ItemCode kWblCat[] = {WblCat_SettingPict, WblCat_SettingOwnerPict};
constexpr ItemCode kYelCat[] = {YelCat_SettingPict, YelCat_SettingOwnerPict};
constexpr ItemCode kGrnCat[] = {GrnCat_SettingPict, GrnCat_SettingOwnerPict};
constexpr ItemCode kMother[] = {Mother_SettingPict};
constexpr ItemCode kFather[] = {Father_SettingPict};
constexpr ItemCode kBluCat[] = {BluCat_SettingPict, BluCat_SettingOwnerPict};
constexpr ItemCode kBear[] = {Bear_SettingPict};
constexpr ItemCode kRat[] = {Rat_SettingPict};
constexpr ItemCode kAlien[] = {Alien_SettingPict};
constexpr ItemCode kGrandMother[] = {GranM_EvMovOptBef08GranM, GranM_EvMovOptBef08Yel, GranM_EvMovReq08,
                                     GranM_EvMovOptBef09Park,  GranM_EvMovOptBef09Yel, GranM_EvMovOptBef09Cedar,
                                     GranM_EvMovReq09,         GranF_ClrPict09};
constexpr ItemCode kPupCat[] = {PurCat_SettingPict, PurCat_SettingOwnerPict};
constexpr ItemCode kWhtGirl[] = {WhtGirl_SettingPict};

// By DollID.
constexpr std::span<const ItemCode> kDollItems[] = {
    kMago,        kRedObasan, kWblBoy, kYelDocter, kGrnSisters,  kGrnSisters, kBluYouth, kPupLady,
    kGrandfather, kRedCat,    kBlkCat, kWblCat,    kYelCat,      kGrnCat,     kMother,   kFather,
    kBluCat,      kBear,      kRat,    kAlien,     kGrandMother, kPupCat,     kWhtGirl};

static_assert(std::size(kDollItems) == Game::Common::GameDefine::DollMax);

}  // namespace

const GalleryItemPrm* GetItem(ItemCode item) {
    const auto index = static_cast<std::size_t>(item);
    return index < std::size(kItems) && kItems[index].shown._RsrcIDs[0] != engine::EnumKey() ? &kItems[index].shown
                                                                                             : nullptr;
}

const EpisodeComicPrm& GetComic(EpisodeComicCode comic) {
    return kComics[static_cast<std::size_t>(comic)];
}

std::span<const ItemCode> GetDollItems(DollID doll) {
    return kDollItems[static_cast<std::size_t>(doll)];
}

void UpdateItemAchivement() {
    for (const Item& item : kItems) {
        if (Achievement::AchievementManager::IsUnlocked(item.source)) {
            Achievement::AchievementManager::RequestAchievementOpen(item.code);
        }
    }
    SaveData::SaveDataManager::Save();
}

std::vector<ItemCode> GetNewArrivalDollID(DollID dollID) {
    const auto fresh = Achievement::AchievementManager::GetNewArrival<ItemCode>();
    std::vector<ItemCode> items;
    std::ranges::copy_if(GetDollItems(dollID), std::back_inserter(items),
                         [&](ItemCode item) { return engine::Contains(*fresh, item); });
    return items;
}

}  // namespace Home::Gallery::GalleryItem
