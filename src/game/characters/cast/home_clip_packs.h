#pragma once

// The clip packs of those who visit the home room, beside what all characters have.

// Five ways to rest, each followed by what a cat does from there. HomeCatBaseControl calls it its own.
enum class eAcpHomeCatBaseID {
    DEF_IDLE = 35,
    DEF_BARK,
    DEF_NOBI,
    DEF_AIM,
    DEF_CATCH,
    DEF_ONEDARI,
    DEF_FUMI,
    EGYPT_IDLE,
    EGYPT_LICK,
    EGYPT_LOOK,
    EGYPT_MEOW,
    EGYPT_GROOMING,
    EGYPT_SWING,
    EGYPT_LOOK_AWAY,
    KOUBAKO_IDLE,
    KOUBAKO_LOOK_AWAY,
    KOUBAKO_UTOUTO,
    KOUBAKO_TAIL,
    KOUBAKO_KYORO,
    KOUBAKO_SNIFF,
    KOUBAKO_CATCH,
    ROT_R_IDLE,
    ROT_R_TAIL,
    ROT_R_FACEUP,
    ROT_R_CATCH,
    ROT_R_GROOMING,
    ROT_R_NOBI,
    ROT_R_JITA,
    SPHINX_IDLE,
    SPHINX_STRECH,
    SPHINX_TAIL,
    SPHINX_NAME,
    SPHINX_SCRBOD,
    SPHINX_SCRRUG,
    SPHINX_SLEEP,
    END,
};

// HomeCharaAlianControl calls it its own.
enum class eAcpHomeAlianBaseID { Idle = 6, Sad, Surprise, Smile, Glad, END };
