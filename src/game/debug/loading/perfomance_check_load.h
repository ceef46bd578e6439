/*
 * Holds the lists of assets, the stopwatch and the handlers behind the buttons of the loading
 * test. Handlers that return a Task wait for their loads themselves and then show the time, while
 * those for packs return at once and leave that to OnPackLoaded.
 */
#pragma once

#include <chrono>
#include <vector>

#include "catalogue/ids.h"
#include "game/debug/frame/test_driver.h"
#include "middle/resource/asset_access.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

// Times four ways of loading the scene's lists of assets, and tries loading by tag.
class perfomanceCheckLoad final : public TestDriver {
public:
    enum class eTag { Stage, Red };
    enum class eStartID { Start00, Start01 };
    struct PackResourceFormat {
        // Means something only together with type, by which MakePack picks the catalogue.
        int id = 0;
        int type = 0;  // an eSupportedResourceType

        void Fields(engine::FieldVisitor& visit);
    };

    void Fields(engine::FieldVisitor& visit) override;

private:
    void Begin() override;

    engine::Task<> OnClick_LoadStartAsync();
    engine::Task<> OnClick_LoadStartAsyncListWait();
    void OnClick_LoadStartParallel();
    void OnClick_LoadStartMultiThread();
    void OnClick_ReleaseAll();
    kvatMiddle::PackLoadRequest MakePack() const;
    // The bound name comes before the responses. These aren't looked at, so the time is shown
    // whatever the load has brought.
    void OnPackLoaded(std::string_view log_name, const kvatMiddle::LoadResponses&) { ShowTime(log_name); }
    void RestartStopWatch() { globalStopWatch = std::chrono::steady_clock::now(); }
    std::string Elapsed() const;
    void ShowTime(std::string_view log_name);

    void OnClick_CollectRegist();

    std::chrono::steady_clock::time_point globalStopWatch;
    std::vector<PackResourceFormat> listPackResource;
    std::vector<kvatRsrc::RsrcFbx::eID> _AnimFbxList;
    std::vector<kvatRsrc::RsrcTemplate::eID> _TemplateList;
    std::vector<kvatRsrc::RsrcWav::eID> _WavList;
    std::vector<kvatRsrc::RsrcScene::eID> _SceneList;
    std::vector<kvatRsrc::RsrcAnim::eID> _AnimList;
    // Presses of OnClick_CollectRegist so far, which decide what the next one registers.
    int registCount = 0;
};

// Declared in the namespace of the enums, where a call finds them through the type of its
// argument.
const engine::EnumType& EnumTypeOf(perfomanceCheckLoad::eTag);
const engine::EnumType& EnumTypeOf(perfomanceCheckLoad::eStartID);

}  // namespace Debug
