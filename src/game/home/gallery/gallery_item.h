#pragma once

// The pictures and videos of the gallery.
namespace Home::Gallery::GalleryItem {

inline void UpdateItemAchivement() {}  // opens what the player has earned since, and saves

}  // namespace Home::Gallery::GalleryItem
