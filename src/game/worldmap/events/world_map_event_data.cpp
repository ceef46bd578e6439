#include "game/worldmap/events/world_map_event_data.h"

#include <iterator>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/lists.h"

namespace WorldMap::WorldMapEventData {

namespace {

using Bubble = EventSpeechBubble;
using Count = WorldMapEventPrm::PlayCntType;
using Icon = EventIconCode;
using Req = RequireEventCode;
using Opt = OptionalEventCode;
using Nbs = NiboshiEventCode;
using Shape = SpeechBubbleDirType;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = kvatRsrc::RsrcWebm::eID;
using enum WorldMapEventPrm::PlayCntType;

constexpr Template kIconTemplates[] = {
    Template::prf02icnchrred,      // RedLady
    Template::prf02icnchrwbl,      // WaterBlueBoy
    Template::prf02icnchryel,      // YellowMan
    Template::prf02icnchrgr1,      // GreenOldSister
    Template::prf02icnchrgr2,      // GreenYoungSister
    Template::prf02icnchrblu,      // BlueManRock
    Template::prf02icnchrblu,      // BlueManForest
    Template::prf02icnchrblu,      // BlueManRiver
    Template::prf02icnchrpur,      // PurpleLady
    Template::prf02icnchrmgo,      // BlackChild
    Template::prf02icnchrblu,      // BlueManHill
    Template::prf02icnchrgf3,      // GrandFather
    Template::prf02icnchrmgoonly,  // Mago
    Template::prf02icnchrbht,      // BlackChildOnly
    Template::prf02icncatred,      // RedCat
    Template::prf02icncatwbl,      // SkyBlueCat
    Template::prf02icncatyel,      // YellowCat
    Template::prf02icncatgre,      // GreenCat
    Template::prf02icncatblu,      // BlueCat
    Template::prf02icncatpur,      // PurpleCat
    Template::prf02icncatblk,      // BlackCat
    Template::prf02icngacya,       // Gacha
    Template::prf02icncamera,      // Camera
    Template::prf02icncom,         // DummyPurple
    Template::prf02icncom,         // DummyRed
    Template::prf02icncom,         // DummyWaterBlue
    Template::prf02icncom,         // DummyYellow
    Template::prf02icncom,         // DummyGreen
    Template::prf02icncom,         // DummyBlue
    Template::prf02icncom,         // DummyBus
    Template::prf02icncom,         // DummyTutrial
    Template::prf02icncom,         // DummyBefBluStgClrHome
    Template::prf02icncom,         // DummyBefCldHome
    Template::prf02icncom,         // DummyBefYngGrandMoter
    Template::prf02icncom,         // DummyBefYngYellow
    Template::prf02icncom,         // DummyBefYngCedar
    Template::prf02icncom,         // DummyBefAduPark
    Template::prf02icncom,         // DummyBefAduYellow
    Template::prf02icncom,         // DummyBefAduCedar
    Template::prf02icncom,         // DummyBefAduHome
    Template::prf02icncom,         // DummyBefFnlHome
    Template::prf02icncom,         // DummyEsaPast
};

constexpr WorldMapSpeechBubblePrm kSpeechBubbles[] = {
    {Icon::RedLady, {0.0f, 0.6f, 0.0f}, Shape::C},            // RedLady
    {Icon::RedLady, {0.1f, 0.5f, 0.0f}, Shape::C},            // RedLadyR
    {Icon::WaterBlueBoy, {-0.1f, 0.5f, 0.0f}, Shape::R},      // WaterBlueBoy
    {Icon::YellowMan, {-0.1f, 0.5f, 0.0f}, Shape::R},         // YellowMan
    {Icon::YellowMan, {-0.1f, 0.5f, 0.0f}, Shape::L},         // YellowManL
    {Icon::GreenOldSister, {-0.35f, 0.3f, 0.0f}, Shape::R},   // GreenOldSister
    {Icon::GreenYoungSister, {0.35f, 0.3f, 0.0f}, Shape::R},  // GreenYoungSister
    {Icon::GreenOldSister, {0.22f, 0.5f, 0.0f}, Shape::C},    // GreenSisters
    {Icon::BlueManRock, {0.1f, 0.5f, 0.0f}, Shape::L},        // BlueManRock
    {Icon::BlueManForest, {0.1f, 0.5f, 0.0f}, Shape::L},      // BlueManForest
    {Icon::BlueManRiver, {0.1f, 0.5f, 0.0f}, Shape::L},       // BlueManRiver
    {Icon::PurpleLady, {0.1f, 0.5f, 0.0f}, Shape::L},         // PurpleLady
    {Icon::BlackChild, {0.35f, 0.3f, 0.0f}, Shape::R},        // BlackChild
    {Icon::BlueManHill, {0.1f, 0.5f, 0.0f}, Shape::L},        // BlueManHill
    {Icon::None, {}, Shape::C},                               // GrandFather: has none
    {Icon::Mago, {0.0f, 0.5f, 0.0f}, Shape::C},               // Mago
    {Icon::BlackCat, {0.0f, 0.3f, 0.0f}, Shape::C},           // BlackCat
    {Icon::Gacha, {0.0f, 0.0f, 0.0f}, Shape::C},              // Gacha
    {Icon::Camera, {0.0f, 0.34f, 0.0f}, Shape::C},            // Camera
    {Icon::DummyPurple, {}, Shape::C},
    {Icon::DummyRed, {}, Shape::C},
    {Icon::DummyWaterBlue, {}, Shape::C},
    {Icon::DummyYellow, {}, Shape::C},
    {Icon::DummyGreen, {}, Shape::C},
    {Icon::DummyBlue, {}, Shape::C},
    {Icon::DummyBus, {}, Shape::C},
    {Icon::DummyTutrial, {}, Shape::C},
    {Icon::DummyBefBluStgClrHome, {}, Shape::C},
    {Icon::DummyBefCldHome, {}, Shape::C},
    {Icon::DummyBefYngGrandMoter, {}, Shape::C},
    {Icon::DummyBefYngYellow, {}, Shape::C},
    {Icon::DummyBefYngCedar, {}, Shape::C},
    {Icon::DummyBefAduPark, {}, Shape::C},
    {Icon::DummyBefAduYellow, {}, Shape::C},
    {Icon::DummyBefAduCedar, {}, Shape::C},
    {Icon::DummyBefAduHome, {}, Shape::C},
    {Icon::DummyBefFnlHome, {}, Shape::C},
    {Icon::DummyEsaPast, {}, Shape::C},
};

// --- The states of the map ---------------------------------------------------------------------------------------

// Depths. The player's icon mostly stands before whoever it visits.
constexpr float kLevel = -0.1f;
constexpr float kBefore = -0.15f;

// Where an icon stands in the world, and where the player's icon goes for its events, below the map.
constexpr MapIcon At(Icon icon, float x, float y) {
    return {icon, {x, y, kLevel}, std::nullopt};
}
constexpr MapIcon At(Icon icon, float x, float y, float player_x, float player_y, float player_z = kBefore) {
    return {icon, {x, y, kLevel}, engine::Vector3{player_x, player_y, player_z}};
}

// Shared by several states.
constexpr Req kResume[] = {Req::ResumePlayBlackCat};
constexpr Nbs kPurpleLady[] = {Nbs::PurpleLady};
constexpr Nbs kEsaPast[] = {Nbs::DummyEsaPast};

constexpr MapIcon kBefStgRedIcons[] = {
    At(Icon::BlackChild, -0.471f, 2.035f),
    At(Icon::PurpleLady, -4.021f, 2.53f, -3.371f, 2.678f),
    At(Icon::RedLady, 2.797f, 0.72f, 2.162f, 0.838f),
};
constexpr Req kBefStgRedReq[] = {Req::BefStgRed_RedLedy};

constexpr MapIcon kBefStgWblIcons[] = {
    At(Icon::BlackChild, -0.471f, 2.035f),
    At(Icon::PurpleLady, -4.021f, 2.53f, -3.371f, 2.678f),
    At(Icon::RedLady, 2.797f, 0.72f, 2.162f, 0.838f),
    At(Icon::WaterBlueBoy, -0.24f, 0.755f, -0.757f, 0.624f),
    At(Icon::YellowMan, 0.55f, -1.26f, 0.0f, -0.8f),
};
constexpr Req kBefStgWblReq[] = {Req::BefStgWbl_WatreBlueBoy};
constexpr Opt kBefStgWblOpt[] = {Opt::RedLedy_AftStgClr, Opt::YellowMan_BefStgClr};

constexpr MapIcon kBefStgYelIcons[] = {
    At(Icon::BlackChild, -0.471f, 2.035f),
    At(Icon::PurpleLady, -4.021f, 2.53f, -3.371f, 2.678f),
    At(Icon::RedLady, 2.797f, 0.72f, 2.162f, 0.838f),
    At(Icon::WaterBlueBoy, -0.24f, 0.755f, -0.757f, 0.624f),
    At(Icon::YellowMan, -4.75f, -1.812f, -5.312f, -1.632f),
    At(Icon::GreenOldSister, 1.064f, -0.998f, 0.43f, -1.042f),
    At(Icon::GreenYoungSister, 1.516f, -1.101f),
    At(Icon::BlueManRock, 3.774f, -3.06f, 3.23f, -3.536f),
    At(Icon::BlueManForest, 6.46f, -1.972f, 7.055f, -2.244f),
    At(Icon::BlueManRiver, -5.394f, 0.149f, -4.598f, 0.209f),
};
constexpr Req kBefStgYelReq[] = {Req::BefStgYel_YellowMan};
constexpr Opt kBefStgYelOpt[] = {Opt::RedLedy_AftStgClr,           Opt::WaterBlueBoy_AftStgClr,
                                 Opt::GreenSister_BefStgClr_Rock,  Opt::GreenSister_BefStgClr_Forest,
                                 Opt::GreenSister_BefStgClr_River, Opt::BlueMan_BefGrnStgClr_Rock,
                                 Opt::BlueMan_BefGrnStgClr_Forest, Opt::BlueMan_BefGrnStgClr_River};
constexpr Req kBefStgGrnReq[] = {Req::BefStgGrn_GreenSister};
constexpr Opt kBefStgGrnOpt[] = {Opt::RedLedy_AftStgClr,           Opt::WaterBlueBoy_AftStgClr,
                                 Opt::YellowMan_AftStgClr,         Opt::BlueMan_BefGrnStgClr_Rock,
                                 Opt::BlueMan_BefGrnStgClr_Forest, Opt::BlueMan_BefGrnStgClr_River};

constexpr MapIcon kBefStgMgoIcons[] = {
    At(Icon::BlackCat, -0.008f, 1.66f),
    At(Icon::DummyPurple, -3.468f, 2.193f, -4.15f, 2.23f, kLevel),
    At(Icon::DummyRed, 2.363f, 1.224f, 2.162f, 0.44f, kLevel),
    At(Icon::DummyWaterBlue, -0.816f, 0.323f, -1.11f, 0.15f, kLevel),
    At(Icon::DummyYellow, -3.927f, -1.836f, -4.13f, -2.3f, kLevel),
    At(Icon::DummyGreen, 0.833f, -0.527f, 0.78f, -1.16f, kLevel),
    At(Icon::DummyBlue, -5.44f, 0.051f, -5.16f, -0.54f, kLevel),
    At(Icon::DummyBus, 0.168f, -3.53f, 0.168f, -3.825f, kLevel),
};
constexpr Req kBefStgMgoReq[] = {Req::BefStgMgo_DummyBus};
constexpr Opt kBefStgMgoOpt[] = {Opt::BefStgMgo_DummyPurple, Opt::BefStgMgo_DummyRed,   Opt::BefStgMgo_DummyWaterBlue,
                                 Opt::BefStgMgo_DummyYellow, Opt::BefStgMgo_DummyGreen, Opt::BefStgMgo_DummyBlue};
constexpr Opt kAfterPart1Opt[] = {
    Opt::RedLedy_AftStgClr,      Opt::WaterBlueBoy_AftStgClr,   Opt::YellowMan_AftStgClr,    Opt::GreenSister_AftStgClr,
    Opt::BlueMan_AftStgClr_Rock, Opt::BlueMan_AftStgClr_Forest, Opt::BlueMan_AftStgClr_River};

constexpr MapIcon kBefTutrialIcons[] = {At(Icon::DummyTutrial, -3.468f, 2.193f)};
constexpr Req kBefTutrialReq[] = {Req::BefTutrial};

constexpr MapIcon kBefStgBluIcons[] = {
    At(Icon::BlackChild, -0.471f, 2.035f),
    At(Icon::PurpleLady, -4.021f, 2.53f, -3.371f, 2.678f),
    At(Icon::RedLady, 2.797f, 0.72f, 2.162f, 0.838f),
    At(Icon::WaterBlueBoy, -0.24f, 0.755f, -0.757f, 0.624f),
    At(Icon::YellowMan, -4.75f, -1.812f, -5.312f, -1.632f),
    At(Icon::GreenOldSister, 1.064f, -0.998f, 0.43f, -1.042f),
    At(Icon::GreenYoungSister, 1.516f, -1.101f),
    At(Icon::BlueManRock, 3.774f, -3.06f, 3.23f, -3.536f),
    At(Icon::BlueManForest, 6.46f, -1.972f, 7.055f, -2.244f),
    At(Icon::BlueManRiver, -5.394f, 0.149f, -4.598f, 0.209f),
    At(Icon::DummyBefBluStgClrHome, 0.13f, 2.535f, -0.471f, 2.035f),
    At(Icon::BlueManHill, -2.09f, 1.96f, -1.38f, 2.23f),
};
constexpr Req kBefStgBluReq[] = {Req::BefStgBlu_BlueMan};
constexpr Opt kBefStgBluOpt[] = {Opt::RedLedy_AftStgClr,       Opt::WaterBlueBoy_AftStgClr,
                                 Opt::YellowMan_AftStgClr,     Opt::GreenSister_AftStgClr,
                                 Opt::BlueMan_AftStgClr_Rock,  Opt::BlueMan_AftStgClr_Forest,
                                 Opt::BlueMan_AftStgClr_River, Opt::Home_BefBluStgClr};

constexpr MapIcon kBefStgCldIcons[] = {
    At(Icon::GrandFather, -0.471f, 2.035f),
    At(Icon::Mago, -2.23f, 2.18f, -1.54f, 2.14f),
    At(Icon::PurpleLady, -4.021f, 2.53f, -3.371f, 2.678f),
    At(Icon::RedLady, 2.797f, 0.72f, 2.162f, 0.838f),
    At(Icon::WaterBlueBoy, -0.24f, 0.755f, -0.757f, 0.624f),
    At(Icon::YellowMan, -0.27f, -1.9f, -0.57f, -2.2f),
    At(Icon::GreenOldSister, 1.064f, -0.998f, 0.43f, -1.042f),
    At(Icon::GreenYoungSister, 1.516f, -1.101f),
    At(Icon::BlueManForest, 6.46f, -1.972f, 7.055f, -2.244f),
    At(Icon::DummyBefCldHome, 0.0f, 2.26f, 0.0f, 2.26f, kLevel),
};
constexpr Req kBefStgCldReq[] = {Req::BefStgCld};
constexpr Opt kBefStgCldOpt[] = {Opt::PurpleLady_BefCldStg, Opt::RedLedy_BefCldStg,     Opt::WaterBlueBoy_BefCldStg,
                                 Opt::YellowMan_BefCldStg,  Opt::GreenSister_BefCldStg, Opt::BlueMan_BefCldStg_Forest,
                                 Opt::Mago_BefCldStg};

constexpr MapIcon kBefStgYngIcons[] = {
    At(Icon::BlackChildOnly, -0.25f, 1.83f),
    At(Icon::DummyBefYngGrandMoter, -5.16f, -0.59f, -4.48f, -0.17f),
    At(Icon::DummyBefYngYellow, -2.28f, -0.85f, -2.97f, -0.61f),
    At(Icon::DummyBefYngCedar, -4.17f, 2.62f, -3.45f, 2.69f),
    At(Icon::DummyEsaPast, 3.7f, -0.15f, 3.03f, 0.42f, kLevel),
};
constexpr Req kBefStgYngReq[] = {Req::BefStgYng};
constexpr Opt kBefStgYngOpt[] = {Opt::GrandMother_BefYngStg, Opt::Yellow_BefYngStg};

constexpr MapIcon kBefStgAduIcons[] = {
    At(Icon::BlackChildOnly, -1.02f, 2.2f),
    At(Icon::DummyBefAduPark, -0.39f, 0.52f, -1.03f, 0.5f),
    At(Icon::DummyBefAduYellow, -5.16f, -0.59f, -4.48f, -0.17f),
    At(Icon::DummyBefAduCedar, -4.1f, 2.86f, -3.45f, 2.69f),
    At(Icon::DummyBefAduHome, -0.5f, 2.56f, -1.02f, 2.2f),
    At(Icon::DummyEsaPast, 3.7f, -0.15f, 3.03f, 0.42f, kLevel),
};
constexpr Req kBefStgAduReq[] = {Req::BefStgAdu};
constexpr Opt kBefStgAduOpt[] = {Opt::Park_BefAduStg, Opt::Yellow_BefAduStg, Opt::Cedar_BefAduStg};

constexpr MapIcon kBefStgOldIcons[] = {
    At(Icon::BlackCat, -0.27f, 1.68f),
    At(Icon::PurpleLady, -1.84f, -2.57f, -1.47f, -2.96f),
    At(Icon::RedLady, 2.49f, 0.68f, 3.55f, 0.15f),
    At(Icon::YellowMan, 3.1f, 0.59f),
};
constexpr Req kBefStgOldReq[] = {Req::BefStgOld};

constexpr MapIcon kBefStgFnlIcons[] = {
    At(Icon::BlackCat, 0.07f, 1.59f),
    At(Icon::PurpleLady, -1.89f, -2.64f, -1.47f, -2.96f, kLevel),
    At(Icon::RedLady, 2.796f, 0.72f, 3.25f, 0.4f, kLevel),
    At(Icon::WaterBlueBoy, -0.75f, 0.61f, -0.55f, 0.34f, kLevel),
    At(Icon::YellowMan, -4.749f, -1.812f, -4.25f, -2.2f, kLevel),
    At(Icon::GreenOldSister, 1.064f, -0.997f, 0.67f, -1.41f, kLevel),
    At(Icon::GreenYoungSister, 1.516f, -1.101f),
    At(Icon::BlueManForest, -3.46f, 2.54f, -2.94f, 2.32f, kLevel),
    At(Icon::DummyBefFnlHome, -0.49f, 2.2f, 0.07f, 1.59f, kLevel),
};
constexpr Req kBefStgFnlReq[] = {Req::BefStgFnl};
constexpr Opt kBefStgFnlOpt[] = {Opt::Red__BefFnlStg, Opt::Wbl__BefFnlStg, Opt::Yel__BefFnlStg, Opt::Gre__BefFnlStg,
                                 Opt::Blu__BefFnlStg};

constexpr MapIcon kAllStgClrPart2Icons[] = {
    At(Icon::BlackCat, -1.3f, -0.33f),
    At(Icon::PurpleLady, -1.89f, -2.64f, -1.47f, -2.96f, kLevel),
    At(Icon::RedLady, 2.796f, 0.72f),
    At(Icon::WaterBlueBoy, -0.75f, 0.61f),
    At(Icon::YellowMan, -4.749f, -1.812f),
    At(Icon::GreenOldSister, 1.064f, -0.997f),
    At(Icon::GreenYoungSister, 1.516f, -1.101f),
    At(Icon::BlueManForest, -3.46f, 2.54f),
};

constexpr MapIcon kResumeStgRedIcons[] = {At(Icon::BlackCat, 2.81f, 0.542f)};
constexpr MapIcon kResumeStgWblIcons[] = {At(Icon::BlackCat, -0.23f, 0.53f)};
constexpr MapIcon kResumeStgYelIcons[] = {At(Icon::BlackCat, -4.75f, -2.066f)};
constexpr MapIcon kResumeStgGrnIcons[] = {At(Icon::BlackCat, 0.772f, -1.13f)};
constexpr MapIcon kResumeStgMgoIcons[] = {At(Icon::BlackCat, 0.168f, -3.825f)};
constexpr MapIcon kResumeTutrialIcons[] = {At(Icon::BlackCat, -3.91f, 2.291f)};
constexpr MapIcon kResumeStgBluIcons[] = {At(Icon::BlackCat, -2.09f, 1.96f)};
constexpr MapIcon kResumeStgCldIcons[] = {At(Icon::BlackCat, -0.46f, 1.89f)};
constexpr MapIcon kResumeStgYngIcons[] = {At(Icon::BlackCat, -4.17f, 2.32f)};
constexpr MapIcon kResumeStgOldIcons[] = {At(Icon::BlackCat, 2.83f, 0.36f)};

constexpr WorldMapStageEventPrm kStates[] = {
    {kBefStgRedIcons, Icon::BlackChild, kBefStgRedReq, {}, kPurpleLady},              // BefStgRed
    {kBefStgWblIcons, Icon::BlackChild, kBefStgWblReq, kBefStgWblOpt, kPurpleLady},   // BefStgWbl
    {kBefStgYelIcons, Icon::BlackChild, kBefStgYelReq, kBefStgYelOpt, kPurpleLady},   // BefStgYel
    {kBefStgYelIcons, Icon::BlackChild, kBefStgGrnReq, kBefStgGrnOpt, kPurpleLady},   // BefStgGrn
    {kBefStgMgoIcons, Icon::BlackCat, kBefStgMgoReq, kBefStgMgoOpt, {}},              // BefStgMgo
    {kBefStgYelIcons, Icon::BlackChild, {}, kAfterPart1Opt, kPurpleLady},             // AllStgClrPart1
    {kBefTutrialIcons, Icon::DummyTutrial, kBefTutrialReq, {}, {}},                   // BefTutrial
    {kBefStgBluIcons, Icon::BlackChild, kBefStgBluReq, kBefStgBluOpt, kPurpleLady},   // BefStgBlu
    {kBefStgCldIcons, Icon::GrandFather, kBefStgCldReq, kBefStgCldOpt, {}},           // BefStgCld
    {kBefStgYngIcons, Icon::BlackChildOnly, kBefStgYngReq, kBefStgYngOpt, kEsaPast},  // BefStgYng
    {kBefStgAduIcons, Icon::BlackChildOnly, kBefStgAduReq, kBefStgAduOpt, kEsaPast},  // BefStgAdu
    {kBefStgOldIcons, Icon::BlackCat, kBefStgOldReq, {}, kPurpleLady},                // BefStgOld
    {kBefStgFnlIcons, Icon::BlackCat, kBefStgFnlReq, kBefStgFnlOpt, kPurpleLady},     // BefStgFnl
    {kAllStgClrPart2Icons, Icon::BlackCat, {}, {}, kPurpleLady},                      // AllStgClrPart2
    {kResumeStgRedIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgRed
    {kResumeStgWblIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgWbl
    {kResumeStgYelIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgYel
    {kResumeStgGrnIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgGrn
    {kResumeStgMgoIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgMgo
    {kResumeTutrialIcons, Icon::BlackCat, kResume, {}, {}},                           // ResumeTutrial
    {kResumeStgBluIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgBlu
    {kResumeStgCldIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgCld
    {kResumeStgYngIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgYng
    {kResumeStgCldIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgAdu
    {kResumeStgOldIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgOld
    {kResumeStgCldIcons, Icon::BlackCat, kResume, {}, {}},                            // ResumeStgFnl
};

// --- The events --------------------------------------------------------------------------------------------------

template <class Code>
struct Entry {
    Code code;
    WorldMapEventPrm event;
};

// The page knows how to play it.
constexpr WorldMapEventPrm Event(Bubble bubble) {
    return {bubble, WorldMapEventPrm::RsrcType::Movie};
}
constexpr WorldMapEventPrm Movies(Bubble bubble, Video first, Video second, Sound sound, Count count = OneTime,
                                  bool masks_env = false, float bgm_volume = 1.0f) {
    return {bubble,    WorldMapEventPrm::RsrcType::Movie, {first, second}, Template::NONE, sound, count, masks_env,
            bgm_volume};
}
constexpr WorldMapEventPrm Movie(Bubble bubble, Video video, Sound sound, Count count = OneTime, bool masks_env = false,
                                 float bgm_volume = 1.0f) {
    return Movies(bubble, video, Video::NONE, sound, count, masks_env, bgm_volume);
}
constexpr WorldMapEventPrm Timeline(Bubble bubble, Template timeline, Sound sound, Count count = OneTime,
                                    bool masks_env = false) {
    return {bubble,   WorldMapEventPrm::RsrcType::Timeline, WorldMapEventPrm::kNoMovies, timeline, sound, count,
            masks_env};
}

constexpr Entry<Req> kRequireEvents[] = {
    {Req::ResumePlayBlackCat, Event(Bubble::BlackCat)},
    {Req::BefStgRed_RedLedy, Movie(Bubble::RedLady, Video::vid101302everedrA, Sound::snd1013sestereo02redeverA)},
    {Req::BefStgWbl_WatreBlueBoy,
     Movie(Bubble::WaterBlueBoy, Video::vid101302evewblwA, Sound::snd1013sestereo02wblevewA)},
    {Req::BefStgYel_YellowMan, Movie(Bubble::YellowMan, Video::vid101302eveyelyA, Sound::snd1013sestereo02yeleveyA)},
    {Req::BefStgGrn_GreenSister,
     Movie(Bubble::GreenSisters, Video::vid101302evegregA, Sound::snd1013sestereo02greevegA)},
    {Req::BefStgMgo_DummyBus, Movie(Bubble::DummyBus, Video::vid101302eveblkmA, Sound::snd1013sestereo02blkevemA)},
    {Req::BefTutrial,
     Movie(Bubble::DummyTutrial, Video::vid101302eveblktA, Sound::snd1013sestereo02blkevetA, OneTime, true)},
    {Req::BefStgBlu_BlueMan,
     Timeline(Bubble::BlueManHill, Template::prf101302eveblubA, Sound::snd1013sestereo02bluevebA)},
    {Req::BefStgCld,
     Movie(Bubble::DummyBefCldHome, Video::vid101302evegf37A, Sound::snd1013sestereo02gf3eve7A, OneTime, true, 0.0f)},
    {Req::BefStgYng,
     Movie(Bubble::DummyBefYngCedar, Video::vid101302evetre8A, Sound::snd1013sestereo02treeve8A, OneTime, true)},
    {Req::BefStgAdu, Movie(Bubble::DummyBefAduHome, Video::vid101302evegm39A, Sound::snd1013sestereo02gm3eve9A)},
    {Req::BefStgOld, Movie(Bubble::RedLadyR, Video::vid101302evered10A, Sound::snd1013sestereo02redeve10A)},
    {Req::BefStgFnl,
     Movie(Bubble::DummyBefFnlHome, Video::vid101302evegf311A, Sound::snd1013sestereo02gf3eve11A, OneTime, true)},
};

constexpr Entry<Opt> kOptionalEvents[] = {
    {Opt::RedLedy_AftStgClr, Movie(Bubble::RedLady, Video::vid101302freredrBbgr, Sound::snd1013sestereo02redfrerBbgr)},
    {Opt::WaterBlueBoy_AftStgClr,
     Movie(Bubble::WaterBlueBoy, Video::vid101302frewblwBpark, Sound::snd1013sestereo02wblwBpark)},
    {Opt::YellowMan_BefStgClr,
     Movie(Bubble::YellowMan, Video::vid101302freyelyAlost, Sound::snd1013sestereo02yelfreyAlost, Repeat)},
    {Opt::YellowMan_AftStgClr,
     Movie(Bubble::YellowMan, Video::vid101302freyelyBbird, Sound::snd1013sestereo02yelfreyBbird)},
    {Opt::GreenSister_BefStgClr_Rock,
     Movies(Bubble::GreenSisters, Video::vid101302fregregA0in, Video::vid101302fregregA1rock,
            Sound::snd1013sestereo02grefregA, Repeat, false, 0.2f)},
    {Opt::GreenSister_BefStgClr_Forest,
     Movies(Bubble::GreenSisters, Video::vid101302fregregA0in, Video::vid101302fregregA1forest,
            Sound::snd1013sestereo02grefregA, Repeat, false, 0.2f)},
    {Opt::GreenSister_BefStgClr_River,
     Movies(Bubble::GreenSisters, Video::vid101302fregregA0in, Video::vid101302fregregA1river,
            Sound::snd1013sestereo02grefregA, Repeat, false, 0.2f)},
    {Opt::GreenSister_AftStgClr, Movie(Bubble::GreenSisters, Video::vid101302fregregBfortune,
                                       Sound::snd1013sestereo02grefregBfortune, OneTime, false, 0.2f)},
    {Opt::BlueMan_BefGrnStgClr_Rock,
     Timeline(Bubble::BlueManRock, Template::prf101302freblugArock, Sound::snd1013sestereo02blufregA, Repeat)},
    {Opt::BlueMan_BefGrnStgClr_Forest,
     Timeline(Bubble::BlueManForest, Template::prf101302freblugAforest, Sound::snd1013sestereo02blufregA, Repeat)},
    {Opt::BlueMan_BefGrnStgClr_River,
     Timeline(Bubble::BlueManRiver, Template::prf101302freblugAriver, Sound::snd1013sestereo02blufregA, Repeat)},
    {Opt::BlueMan_AftStgClr_Rock,
     Timeline(Bubble::BlueManRock, Template::prf101302freblugBrock, Sound::snd1013sestereo02blufregB)},
    {Opt::BlueMan_AftStgClr_Forest,
     Timeline(Bubble::BlueManForest, Template::prf101302freblugBforest, Sound::snd1013sestereo02blufregB)},
    {Opt::BlueMan_AftStgClr_River,
     Timeline(Bubble::BlueManRiver, Template::prf101302freblugBriver, Sound::snd1013sestereo02blufregB)},
    {Opt::BefStgMgo_DummyPurple,
     Timeline(Bubble::DummyPurple, Template::prf101302freblkmApur, Sound::snd1013sestereo02blkfremApur, OneTime, true)},
    {Opt::BefStgMgo_DummyRed, Timeline(Bubble::DummyRed, Template::prf101302freblkmAred, Sound::NONE)},
    {Opt::BefStgMgo_DummyWaterBlue, Timeline(Bubble::DummyWaterBlue, Template::prf101302freblkmAwbl, Sound::NONE)},
    {Opt::BefStgMgo_DummyYellow, Timeline(Bubble::DummyYellow, Template::prf101302freblkmAyel, Sound::NONE)},
    {Opt::BefStgMgo_DummyGreen, Timeline(Bubble::DummyGreen, Template::prf101302freblkmAgre, Sound::NONE)},
    {Opt::BefStgMgo_DummyBlue, Timeline(Bubble::DummyBlue, Template::prf101302freblkmAblu, Sound::NONE)},
    {Opt::Home_BefBluStgClr, Timeline(Bubble::DummyBefBluStgClrHome, Template::prf101302fremgobA,
                                      Sound::snd1013sestereo02mgofrebA, OneTime, true)},
    {Opt::PurpleLady_BefCldStg, Movie(Bubble::PurpleLady, Video::vid101302frepur7A, Sound::snd1013sestereo02purfre7A)},
    {Opt::RedLedy_BefCldStg, Movie(Bubble::RedLady, Video::vid101302frered7A, Sound::snd1013sestereo02redfre7A)},
    {Opt::WaterBlueBoy_BefCldStg,
     Movie(Bubble::WaterBlueBoy, Video::vid101302frewbl7A, Sound::snd1013sestereo02wblfre7A)},
    {Opt::YellowMan_BefCldStg, Movie(Bubble::YellowManL, Video::vid101302freyel7A, Sound::snd1013sestereo02yelfre7A)},
    {Opt::GreenSister_BefCldStg,
     Movie(Bubble::GreenSisters, Video::vid101302fregre7A, Sound::snd1013sestereo02grefre7A)},
    {Opt::BlueMan_BefCldStg_Forest,
     Movie(Bubble::BlueManForest, Video::vid101302freblu7A, Sound::snd1013sestereo02blufre7A)},
    {Opt::Mago_BefCldStg,
     Movie(Bubble::Mago, Video::vid101302wld7Aparting, Sound::snd1013bgm02wld7Aparting, OneTime, true, 0.0f)},
    {Opt::GrandMother_BefYngStg,
     Movie(Bubble::DummyBefYngGrandMoter, Video::vid101302fregm28A, Sound::snd1013sestereo02gm3fre8A)},
    {Opt::Yellow_BefYngStg, Movie(Bubble::DummyBefYngYellow, Video::vid101302freyel8A, Sound::NONE)},
    {Opt::Park_BefAduStg, Movie(Bubble::DummyBefAduPark, Video::vid101302freprk9A, Sound::snd1013sestereo02prkfre9A)},
    {Opt::Yellow_BefAduStg,
     Movie(Bubble::DummyBefAduYellow, Video::vid101302freyel9A, Sound::snd1013sestereo02yelfre9A)},
    {Opt::Cedar_BefAduStg,
     Movie(Bubble::DummyBefAduCedar, Video::vid101302fretre9A, Sound::snd1013sestereo02trefre9A, OneTime, true)},
    {Opt::Red__BefFnlStg, Movie(Bubble::RedLady, Video::vid101302frered11A, Sound::snd1013sestereo02redfre11A, Repeat)},
    {Opt::Wbl__BefFnlStg,
     Movie(Bubble::WaterBlueBoy, Video::vid101302frewbl11A, Sound::snd1013sestereo02wblfre11A, Repeat)},
    {Opt::Yel__BefFnlStg,
     Movie(Bubble::YellowMan, Video::vid101302freyel11A, Sound::snd1013sestereo02yelfre11A, Repeat)},
    {Opt::Gre__BefFnlStg,
     Movie(Bubble::GreenSisters, Video::vid101302fregre11A, Sound::snd1013sestereo02grefre11A, Repeat)},
    {Opt::Blu__BefFnlStg,
     Movie(Bubble::BlueManForest, Video::vid101302freblu11A, Sound::snd1013sestereo02blufre11A, Repeat, true)},
};

constexpr Entry<Nbs> kNiboshiEvents[] = {
    {Nbs::PurpleLady, Event(Bubble::PurpleLady)},
    {Nbs::DummyEsaPast, Event(Bubble::DummyEsaPast)},
};

template <class Code, std::size_t size>
const WorldMapEventPrm* Find(const Entry<Code> (&list)[size], Code code) {
    const auto* entry = engine::FindIn(list, code, &Entry<Code>::code);
    return entry != nullptr ? &entry->event : nullptr;
}

}  // namespace

const WorldMapStageEventPrm& GetStageEvent(EventCode state) {
    return kStates[static_cast<std::size_t>(state)];
}

kvatRsrc::RsrcTemplate::eID GetIconTemplate(EventIconCode icon) {
    return kIconTemplates[static_cast<std::size_t>(icon)];
}

const WorldMapSpeechBubblePrm* GetSpeechBubble(EventSpeechBubble bubble) {
    const WorldMapSpeechBubblePrm& layout = kSpeechBubbles[static_cast<std::size_t>(bubble)];
    return layout.TargetIcon != Icon::None ? &layout : nullptr;
}

const WorldMapEventPrm* GetEvent(RequireEventCode code) {
    return Find(kRequireEvents, code);
}
const WorldMapEventPrm* GetEvent(OptionalEventCode code) {
    return Find(kOptionalEvents, code);
}
const WorldMapEventPrm* GetEvent(NiboshiEventCode code) {
    return Find(kNiboshiEvents, code);
}

}  // namespace WorldMap::WorldMapEventData
