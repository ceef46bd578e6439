#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/assets/asset_source.h"
#include "engine/base/task.h"
#include "engine/scene/scene.h"

// Loads what an address leads to:
//
//     assets::SetSource(source);                       // once per run, before the first load
//     const auto locations = assets::Locate(address);
//     assets::LoadHandle load = assets::Load(locations.front());
//     co_await load.End();                             // in the next frame, also when it is loaded already
//     auto texture = load.Get<Texture>();              // none when it has failed
//     load.Release();
//
// Loads are shared and counted: the same address gives the same object until it has been released as often as it
// was loaded, through any of its handles. What an object in a scene still uses lives on.

namespace engine::assets {

void SetSource(std::shared_ptr<AssetSource> source);

Task<> Initialise();  // ends in the next frame
void Dispose();       // releases everything that is still loaded

// What the address leads to, in the source's order; of one kind when one is given. Empty when it is unknown.
std::vector<AssetLocation> Locate(std::string_view address, AssetKind kind = AssetKind::None);

enum class LoadStatus { None, Succeeded, Failed };

struct Operation;

// One load. Copies stand for the same load; an empty handle is invalid and counts as done.
class LoadHandle {
public:
    LoadHandle() = default;
    LoadHandle(std::shared_ptr<Operation> operation, Task<> end);

    bool IsValid() const;  // until the last release
    bool IsDone() const { return end_.IsDone(); }
    LoadStatus status() const;
    const Task<>& End() const { return end_; }  // ends normally, however the load went

    const Object& result() const;
    template <class T>
    std::shared_ptr<T> Get() const {
        return std::dynamic_pointer_cast<T>(result());
    }

    Scene* scene() const;    // of a scene's load
    Task<> ActivateScene();  // for one that was loaded without; ends in the next frame, each time

    // Undoes one load. At the last one a scene closes before the call returns.
    void Release();

private:
    std::shared_ptr<Operation> operation_;
    Task<> end_;
};

// A clip or sprite location holds all clips or sprites of its file: take the first, or all of them as an
// AnimationClipList or SpriteList.
enum class Take { First, All };
LoadHandle Load(const AssetLocation& location, Take take = Take::First);

// Opens a scene beside the others. Its objects join the world at the end of the load, or with ActivateScene().
LoadHandle LoadScene(const AssetLocation& location, bool activate = true);

std::size_t LoadedCount();  // loads that haven't been released: a number that grows shows a leak

void FinishLoads();  // called by the frame: ends the loads that were requested before

}  // namespace engine::assets
