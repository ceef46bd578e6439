#include "game/worlds/mago/living/photos/arrangement.h"

#include <algorithm>

#include "engine/base/lists.h"

namespace FldStg::Mago::Living {

namespace {

using Section = SaveData::FldStgMgoGimickLiving;
using Progress = FldStgProgressCtrl_Living;

constexpr struct {
    Section::ePHOTO Section::*saved;
    PanelPhoto Progress::*live;
} kFields[] = {
    {&Section::m_photoTL, &Progress::tmpPhotoTL}, {&Section::m_photoTC, &Progress::tmpPhotoTC},
    {&Section::m_photoTR, &Progress::tmpPhotoTR}, {&Section::m_photoBL, &Progress::tmpPhotoBL},
    {&Section::m_photoBR, &Progress::tmpPhotoBR},
};

}  // namespace

Arrangement SavedArrangement(const Section& section) {
    Arrangement wall{};
    wall[TopCentre] = PanelPhoto::G;
    for (const Frame frame : kFrames) {
        const auto photo = static_cast<PanelPhoto>(section.*kFields[frame].saved);
        if (engine::Contains(kPhotos, photo)) {
            std::ranges::replace(wall, photo, PanelPhoto::NONE);
            wall[frame] = photo;
        }
    }
    return wall;
}

void Save(const Arrangement& wall, Section& section) {
    for (const Frame frame : kFrames) {
        section.*kFields[frame].saved = static_cast<Section::ePHOTO>(wall[frame]);
    }
}

Arrangement LiveArrangement(const Progress& living) {
    Arrangement wall{};
    for (const Frame frame : kFrames) {
        wall[frame] = living.*kFields[frame].live;
    }
    return wall;
}

void Note(const Arrangement& wall, Progress& living) {
    for (const Frame frame : kFrames) {
        living.*kFields[frame].live = wall[frame];
    }
}

}  // namespace FldStg::Mago::Living
