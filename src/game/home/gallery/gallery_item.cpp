#include "game/home/gallery/gallery_item.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/field/stage_id.h"
#include "game/save/save_data_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/world_map_define.h"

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

Item Shows(ItemCode code, engine::EnumKey source, GalleryItemType type = Picture,
           std::array<engine::EnumKey, 3> resources = {}, Sound sound = Sound::NONE, Sprite thumbnail = Sprite::NONE) {
    return {code, source, {type, resources, sound, thumbnail}};
}

// By ItemCode.
const Item kItems[] = {
    Shows(Mgo_MovBefTutrial, Video::vid101303tut01, MovieTL, {Template::prf101303tut01}, Sound::snd1013bgm03tut01,
          Sprite::spr0102galsmnmgo01mov),
    Shows(Mgo_MovAftTutrial, Video::vid101303tut02, MovieTL, {Template::prf101303tut02}, Sound::snd1013bgm03tut02,
          Sprite::spr0102galsmnmgo02mov),
    Shows(Mgo_MovAlbum, Video::vid101302wldwAalbum, MovieTL, {Template::prf101302wldwAalbum},
          Sound::snd1013bgm02wldwAalbum, Sprite::spr0102galsmnmgo03mov),
    Shows(Mgo_MovEvening, Video::vid101303stgwBevening, MovieTL, {Template::prf101303stgwB01evening},
          Sound::snd1013bgm03stgwBevening, Sprite::spr0102galsmnmgo04mov),
    Shows(Mgo_MovCamera, Video::vid101302wldgAcamera, MovieTL, {Template::prf101302wldgAcamera},
          Sound::snd1013bgm02wldgAcamera, Sprite::spr0102galsmnmgo05mov),
    Shows(Mgo_MovPhone, Video::vid101302wldmAphone, MovieTL, {Template::prf101302wldmAphone},
          Sound::snd1013bgm02wldmAphone, Sprite::spr0102galsmnmgo06mov),
    Shows(Mgo_MovBus, Video::vid101303stginmgo, Movie, {Video::vid101303stginmgo}, Sound::snd1013bgm03stginmgo,
          Sprite::spr0102galsmnmgo07mov),
    Shows(Mgo_MovHospital, Video::vid101303stgmBhospital, MovieTL, {Template::prf101303stgmBhospital},
          Sound::snd1013bgm03stgmBhospital, Sprite::spr0102galsmnmgo08mov),
    Shows(Mgo_ClrPict, eStageID::Mago, Picture, {Template::prf1013clemgo0}, Sound::NONE, Sprite::spr0102galsmnmgo09img),
    Shows(Mgo_MovEndroll, Video::vid101303stgmCend, MovieTL, {Template::prf101303stgmCend}, Sound::snd1013bgm03stgmCend,
          Sprite::spr0102galsmnmgo10mov),
    Shows(Mgo_EvMovOptBef06Mgo, eStageID::Blue, MovieTLWMEvent, {Template::prf101302fremgobA},
          Sound::snd1013sestereo02mgofrebA, Sprite::spr0102galsmnmgo11mov),
    Shows(Mgo_Mov09, Opt::Mago_BefCldStg, Movie, {Video::vid101302wld7Aparting}, Sound::snd1013bgm02wld7Aparting,
          Sprite::spr0102galsmnmgo12mov),
    Shows(Red_EvMovReq, Req::BefStgRed_RedLedy, MovieWMEvent, {Video::vid101302everedrA},
          Sound::snd1013sestereo02redeverA, Sprite::spr0102galsmnred01mov),
    Shows(Red_EpisodeComic, eStageID::Red, EpsodeComic, {EpisodeComicCode::RedObasan}, Sound::NONE,
          Sprite::spr0102galsmnred02num),
    Shows(Red_ClrPict, eStageID::Red, Picture, {Template::prf1013clered0}, Sound::NONE, Sprite::spr0102galsmnred03img),
    Shows(Red_EvMovOptAftClr, Opt::RedLedy_AftStgClr, MovieWMEvent, {Video::vid101302freredrBbgr},
          Sound::snd1013sestereo02redfrerBbgr, Sprite::spr0102galsmnred04mov),
    Shows(Red_EvMovOptBefST11, Opt::Red__BefFnlStg, MovieWMEvent, {Video::vid101302frered11A},
          Sound::snd1013sestereo02redfre11A, Sprite::spr0102galsmnred05mov),
    Shows(Wbl_EvMovReq, Req::BefStgWbl_WatreBlueBoy, MovieWMEvent, {Video::vid101302evewblwA},
          Sound::snd1013sestereo02wblevewA, Sprite::spr0102galsmnwbl01mov),
    Shows(Wbl_EpisodeComic, eStageID::WaterBlue, EpsodeComic, {EpisodeComicCode::WblBoy}, Sound::NONE,
          Sprite::spr0102galsmnwbl02num),
    Shows(Wbl_ClrPict, eStageID::WaterBlue, Picture, {Template::prf1013clewbl0}, Sound::NONE,
          Sprite::spr0102galsmnwbl03img),
    Shows(Wbl_EvMovOptAftClr, Opt::WaterBlueBoy_AftStgClr, MovieWMEvent, {Video::vid101302frewblwBpark},
          Sound::snd1013sestereo02wblwBpark, Sprite::spr0102galsmnwbl04mov),
    Shows(Wbl_EvMovOptBefST11, Opt::Wbl__BefFnlStg, MovieWMEvent, {Video::vid101302frewbl11A},
          Sound::snd1013sestereo02wblfre11A, Sprite::spr0102galsmnwbl05mov),
    Shows(Yel_EvMovOptBefClr, Opt::YellowMan_BefStgClr, MovieWMEvent, {Video::vid101302freyelyAlost},
          Sound::snd1013sestereo02yelfreyAlost, Sprite::spr0102galsmnyel01mov),
    Shows(Yel_EvMovReq, Req::BefStgYel_YellowMan, MovieWMEvent, {Video::vid101302eveyelyA},
          Sound::snd1013sestereo02yeleveyA, Sprite::spr0102galsmnyel02mov),
    Shows(Yel_EpisodeComic, eStageID::Yellow, EpsodeComic, {EpisodeComicCode::YelDocter}, Sound::NONE,
          Sprite::spr0102galsmnyel03num),
    Shows(Yel_ClrPict, eStageID::Yellow, Picture, {Template::prf1013cleyel0}, Sound::NONE,
          Sprite::spr0102galsmnyel04img),
    Shows(Yel_EvMovOptAftClr, Opt::YellowMan_AftStgClr, MovieWMEvent, {Video::vid101302freyelyBbird},
          Sound::snd1013sestereo02yelfreyBbird, Sprite::spr0102galsmnyel05mov),
    Shows(Yel_EvMovOptBefST11, Opt::Yel__BefFnlStg, MovieWMEvent, {Video::vid101302freyel11A},
          Sound::snd1013sestereo02yelfre11A, Sprite::spr0102galsmnyel06mov),
    Shows(Grn_EvMovOptBefClr, Opt::GreenSister_BefStgClr_Rock, MovieWMEvent,
          {Video::vid101302fregregA0in, Video::vid101302fregregA1rock}, Sound::snd1013sestereo02grefregA,
          Sprite::spr0102galsmngre01mov),
    Shows(Grn_EvMovReq, Req::BefStgGrn_GreenSister, MovieWMEvent, {Video::vid101302evegregA},
          Sound::snd1013sestereo02greevegA, Sprite::spr0102galsmngre02mov),
    Shows(Grn_EpisodeComic, eStageID::Green, EpsodeComic, {EpisodeComicCode::GrnSisters}, Sound::NONE,
          Sprite::spr0102galsmngre03num),
    Shows(Grn_ClrPict, eStageID::Green, Picture, {Template::prf1013clegre0}, Sound::NONE,
          Sprite::spr0102galsmngre04img),
    Shows(Grn_EvMovOptAftClr, Opt::GreenSister_AftStgClr, MovieWMEvent, {Video::vid101302fregregBfortune},
          Sound::snd1013sestereo02grefregBfortune, Sprite::spr0102galsmngre05mov),
    Shows(Grn_EvMovOptBefST11, Opt::Gre__BefFnlStg, MovieWMEvent, {Video::vid101302fregre11A},
          Sound::snd1013sestereo02grefre11A, Sprite::spr0102galsmngre06mov),
    Shows(Blu_EvMovOptBefClr, Opt::BlueMan_BefGrnStgClr_Rock, MovieTLWMEvent, {Template::prf101302freblugArock},
          Sound::snd1013sestereo02blufregA, Sprite::spr0102galsmnblu01mov),
    Shows(Blu_EvMovOptAftClr, Opt::BlueMan_AftStgClr_Rock, MovieTLWMEvent, {Template::prf101302freblugBrock},
          Sound::snd1013sestereo02blufregB, Sprite::spr0102galsmnblu02mov),
    Shows(Blu_EvMovReq, Req::BefStgBlu_BlueMan, MovieTLWMEvent, {Template::prf101302eveblubA},
          Sound::snd1013sestereo02bluevebA, Sprite::spr0102galsmnblu03mov),
    Shows(Blu_MovUFO, Video::vid101303stgbAUFO, MovieTL, {Template::prf101303stgbAUFO}, Sound::snd1013bgm03stgbAUFO,
          Sprite::spr0102galsmnblu04mov),
    Shows(Blu_ClrPict, eStageID::Blue, Picture, {Template::prf1013cleblu0}, Sound::NONE, Sprite::spr0102galsmnblu05img),
    Shows(Blu_EpisodeComic, eStageID::Blue, EpsodeComic, {EpisodeComicCode::BlueMan}, Sound::NONE,
          Sprite::spr0102galsmnblu06num),
    Shows(Blu_EvMovOptBefST11, Opt::Blu__BefFnlStg, MovieWMEvent, {Video::vid101302freblu11A},
          Sound::snd1013sestereo02blufre11A, Sprite::spr0102galsmnblu07mov),
    Shows(Pur_EvMovNiboshiEnt, Nbs::PurpleLady_BefViewEntMov, MovieWMEvent, {Video::vid101302evepurrA},
          Sound::snd1013sestereo02pureverA, Sprite::spr0102galsmnpur01mov),
    Shows(Pur_EvMovNiboshiSuc, Nbs::PurpleLady_GetEsaSucc, MovieWMEvent,
          {Video::vid101302frepurrB0in, Video::vid101302frepurrB1red, Video::vid101302frepurrB2suc},
          Sound::snd1013sestereo02purrBsuc, Sprite::spr0102galsmnpur02mov),
    Shows(Pur_EvMovNiboshiFail, Nbs::PurpleLady_GetEsaMiss, MovieWMEvent,
          {Video::vid101302frepurrB0in, Video::vid101302frepurrB1gase, Video::vid101302frepurrB2gase},
          Sound::snd1013sestereo02purrBgase, Sprite::spr0102galsmnpur03mov),
    Shows(Pur_EvMovNiboshiSucST10, Nbs::PurpleLady_GetEsaSucc_Aft10, MovieWMEvent,
          {Video::vid101302frepur10A0in, Video::vid101302frepur10A1blu, Video::vid101302frepur10A2suc},
          Sound::snd1013sestereo02pur10Asuc, Sprite::spr0102galsmnpur04mov),
    Shows(Pur_EvMovNiboshiFailST10, Nbs::PurpleLady_GetEsaMiss_Aft10, MovieWMEvent,
          {Video::vid101302frepur10A0in, Video::vid101302frepur10A1gase, Video::vid101302frepur10A2gase},
          Sound::snd1013sestereo02pur10Agase, Sprite::spr0102galsmnpur05mov),
    Shows(GranF_EvMovOptBef07Red, eStageID::Cld, MovieWMEvent, {Video::vid101302frered7A},
          Sound::snd1013sestereo02redfre7A, Sprite::spr0102galsmngf301mov),
    Shows(GranF_EvMovOptBef07Wbl, eStageID::Cld, MovieWMEvent, {Video::vid101302frewbl7A},
          Sound::snd1013sestereo02wblfre7A, Sprite::spr0102galsmngf302mov),
    Shows(GranF_EvMovOptBef07Yel, eStageID::Cld, MovieWMEvent, {Video::vid101302freyel7A},
          Sound::snd1013sestereo02yelfre7A, Sprite::spr0102galsmngf303mov),
    Shows(GranF_EvMovOptBef07Gre, eStageID::Cld, MovieWMEvent, {Video::vid101302fregre7A},
          Sound::snd1013sestereo02grefre7A, Sprite::spr0102galsmngf304mov),
    Shows(GranF_EvMovOptBef07Blu, eStageID::Cld, MovieWMEvent, {Video::vid101302freblu7A},
          Sound::snd1013sestereo02blufre7A, Sprite::spr0102galsmngf305mov),
    Shows(GranF_EvMovOptBef07Pur, eStageID::Cld, MovieWMEvent, {Video::vid101302frepur7A},
          Sound::snd1013sestereo02purfre7A, Sprite::spr0102galsmngf306mov),
    Shows(GranF_EvMovReq07, Req::BefStgCld, MovieWMEvent, {Video::vid101302evegf37A}, Sound::snd1013sestereo02gf3eve7A,
          Sprite::spr0102galsmngf307mov),
    Shows(GranF_Mov18, Video::vid101303stginoutcld, Movie, {Video::vid101303stginoutcld}, Sound::snd1013bgm03stgincld,
          Sprite::spr0102galsmngf308mov),
    Shows(GranF_ClrPict07, eStageID::Cld, Picture, {Template::prf1013clecld0}, Sound::NONE,
          Sprite::spr0102galsmngf309img),
    Shows(GranF_Mov10, Video::vid101303stg07Bcld, Movie, {Video::vid101303stg07Bcld}, Sound::snd1013bgm03stg07Bcld,
          Sprite::spr0102galsmngf310mov),
    Shows(GranF_ClrPict08, eStageID::Yng, Picture, {Template::prf1013cleyng0}, Sound::NONE,
          Sprite::spr0102galsmngf311img),
    Shows(GranF_Mov11, Video::vid101303stg08Byng, Movie, {Video::vid101303stg08Byng}, Sound::snd1013bgm03stg08Byng,
          Sprite::spr0102galsmngf312mov),
    Shows(GranF_Mov12, Video::vid101303stg09Badu, Movie, {Video::vid101303stg09Badu}, Sound::snd1013bgm03stg09Badu,
          Sprite::spr0102galsmngf313mov),
    Shows(GranF_ClrPict10, eStageID::Old, Picture, {Template::prf1013cleold0}, Sound::NONE,
          Sprite::spr0102galsmngf314img),
    Shows(GranF_Mov14, Video::vid101303stg10Bold, Movie, {Video::vid101303stg10Bold}, Sound::snd1013bgm03stg10Bold,
          Sprite::spr0102galsmngf315mov),
    Shows(GranF_Mov15, Video::vid101303stg11Bfnl, Movie, {Video::vid101303stg11Bfnl}, Sound::snd1013bgm03stg11Bfnl,
          Sprite::spr0102galsmngf316mov),
    Shows(GranF_Mov16, Video::vid101303stg11Cend, Movie, {Video::vid101303stg11Cend}, Sound::snd1013bgm03stg11Cend,
          Sprite::spr0102galsmngf317mov),
    Shows(GranM_EvMovOptBef08GranM, Opt::GrandMother_BefYngStg, MovieWMEvent, {Video::vid101302fregm28A},
          Sound::snd1013sestereo02gm3fre8A, Sprite::spr0102galsmngm301mov),
    Shows(GranM_EvMovOptBef08Yel, Opt::Yellow_BefYngStg, MovieWMEvent, {Video::vid101302freyel8A}, Sound::NONE,
          Sprite::spr0102galsmngm302mov),
    Shows(GranM_EvMovReq08, Req::BefStgYng, MovieWMEvent, {Video::vid101302evetre8A}, Sound::snd1013sestereo02treeve8A,
          Sprite::spr0102galsmngm303mov),
    Shows(GranM_EvMovOptBef09Park, Opt::Park_BefAduStg, MovieWMEvent, {Video::vid101302freprk9A},
          Sound::snd1013sestereo02prkfre9A, Sprite::spr0102galsmngm304mov),
    Shows(GranM_EvMovOptBef09Yel, Opt::Yellow_BefAduStg, MovieWMEvent, {Video::vid101302freyel9A},
          Sound::snd1013sestereo02yelfre9A, Sprite::spr0102galsmngm305mov),
    Shows(GranM_EvMovOptBef09Cedar, Opt::Cedar_BefAduStg, MovieWMEvent, {Video::vid101302fretre9A},
          Sound::snd1013sestereo02trefre9A, Sprite::spr0102galsmngm306mov),
    Shows(GranM_EvMovReq09, Req::BefStgAdu, MovieWMEvent, {Video::vid101302evegm39A}, Sound::snd1013sestereo02gm3eve9A,
          Sprite::spr0102galsmngm307mov),
    Shows(GranF_ClrPict09, eStageID::Adu, Picture, {Template::prf1013cleadu0}, Sound::NONE,
          Sprite::spr0102galsmngm308img),
    Shows(BlkCat_MovOP, DollID::BlkCat),
    Shows(BlkCat_EvMovReqTutrial, Req::BefTutrial, MovieWMEvent, {Video::vid101302eveblktA},
          Sound::snd1013sestereo02blkevetA, Sprite::spr0102galsmncatblk02mov),
    Shows(BlkCat_EvMovReqStgMgo, Req::BefStgMgo_DummyBus, MovieWMEvent, {Video::vid101302eveblkmA},
          Sound::snd1013sestereo02blkevemA, Sprite::spr0102galsmncatblk03mov),
    Shows(BlkCat_EvMovReq10, Req::BefStgOld, MovieWMEvent, {Video::vid101302evered10A},
          Sound::snd1013sestereo02redeve10A, Sprite::spr0102galsmncatblk04mov),
    Shows(BlkCat_Mov13, Video::vid101303stginoutold, Movie, {Video::vid101303stginoutold}, Sound::snd1013bgm03stginold,
          Sprite::spr0102galsmncatblk05mov),
    Shows(BlkCat_EvMovReq11, Req::BefStgFnl, MovieWMEvent, {Video::vid101302evegf311A},
          Sound::snd1013sestereo02gf3eve11A, Sprite::spr0102galsmncatblk06mov),
    Shows(BlkCat_Mov17, Video::vid101303stginoutfnl, Movie, {Video::vid101303stginoutfnl}, Sound::snd1013bgm03stginfnl,
          Sprite::spr0102galsmncatblk07mov),
    Shows(RedCat_SettingPict, DollID::RedCat, Picture, {Template::prf1013dolcatred01}, Sound::NONE,
          Sprite::spr0102galsmncatred01img),
    Shows(RedCat_SettingOwnerPict, DollID::RedCat, Picture, {Template::prf1013dolcatred02}, Sound::NONE,
          Sprite::spr0102galsmncatred02img),
    Shows(WblCat_SettingPict, DollID::WblCat, Picture, {Template::prf1013dolcatwbl01}, Sound::NONE,
          Sprite::spr0102galsmncatwbl01img),
    Shows(WblCat_SettingOwnerPict, DollID::WblCat, Picture, {Template::prf1013dolcatwbl02}, Sound::NONE,
          Sprite::spr0102galsmncatwbl02img),
    Shows(YelCat_SettingPict, DollID::YelCat, Picture, {Template::prf1013dolcatyel01}, Sound::NONE,
          Sprite::spr0102galsmncatyel01img),
    Shows(YelCat_SettingOwnerPict, DollID::YelCat, Picture, {Template::prf1013dolcatyel02}, Sound::NONE,
          Sprite::spr0102galsmncatyel02img),
    Shows(GrnCat_SettingPict, DollID::GrnCat, Picture, {Template::prf1013dolcatgre01}, Sound::NONE,
          Sprite::spr0102galsmncatgre01img),
    Shows(GrnCat_SettingOwnerPict, DollID::GrnCat, Picture, {Template::prf1013dolcatgre02}, Sound::NONE,
          Sprite::spr0102galsmncatgre02img),
    Shows(Mother_SettingPict, DollID::Mother, Picture, {Template::prf1013dolmom01}, Sound::NONE,
          Sprite::spr0102galsmnmom01img),
    Shows(Father_SettingPict, DollID::Father, Picture, {Template::prf1013dolfat01}, Sound::NONE,
          Sprite::spr0102galsmnfat01img),
    Shows(PurCat_SettingPict, DollID::PupCat, Picture, {Template::prf1013dolcatpur01}, Sound::NONE,
          Sprite::spr0102galsmncatpur01img),
    Shows(PurCat_SettingOwnerPict, DollID::PupCat, Picture, {Template::prf1013dolcatpur02}, Sound::NONE,
          Sprite::spr0102galsmncatpur02img),
    Shows(WhtGirl_SettingPict, DollID::WhtGirl, Picture, {Template::prf1013dolcatwhi01}, Sound::NONE,
          Sprite::spr0102galsmnwhi01img),
    Shows(BluCat_SettingPict, DollID::BluCat, Picture, {Template::prf1013dolcatblu01}, Sound::NONE,
          Sprite::spr0102galsmncatblu01img),
    Shows(BluCat_SettingOwnerPict, DollID::BluCat, Picture, {Template::prf1013dolcatblu02}, Sound::NONE,
          Sprite::spr0102galsmncatblu02img),
    Shows(Bear_SettingPict, DollID::Bear, Picture, {Template::prf1013dolbea01}, Sound::NONE,
          Sprite::spr0102galsmnbea01img),
    Shows(Rat_SettingPict, DollID::Rat, Picture, {Template::prf1013dolmou01}, Sound::NONE,
          Sprite::spr0102galsmnmou01img),
    Shows(Alien_SettingPict, DollID::Alien, Picture, {Template::prf1013dolali01}, Sound::NONE,
          Sprite::spr0102galsmnali01img),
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

bool IsUnlocked(const engine::EnumKey& source) {
    const std::vector<int> unlocked = Achievement::AchievementManager::GetUnlock(*source.type());
    return std::ranges::find(unlocked, source.value()) != unlocked.end();
}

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
        if (IsUnlocked(item.source)) {
            Achievement::AchievementManager::RequestAchievementOpen(item.code);
        }
    }
    SaveData::SaveDataManager::Save();
}

std::vector<ItemCode> GetNewArrivalDollID(DollID dollID) {
    const auto fresh = Achievement::AchievementManager::GetNewArrival<ItemCode>();
    std::vector<ItemCode> items;
    std::ranges::copy_if(GetDollItems(dollID), std::back_inserter(items),
                         [&](ItemCode item) { return std::ranges::find(*fresh, item) != fresh->end(); });
    return items;
}

}  // namespace Home::Gallery::GalleryItem
