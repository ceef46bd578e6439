#pragma once

#include <string>
#include <vector>

#include "catalogue/speech_bubbles.h"
#include "engine/base/enum_key.h"
#include "engine/base/tracked.h"

namespace engine {
class Camera;
class SceneObject;
}  // namespace engine

namespace SpeechBubble {

// Name only what differs: {.isSound = false}.
struct Options {
    engine::Ref<engine::SceneObject> animObject = nullptr;  // is hidden, and a new bubble goes on with its motion
    bool isActive = true;                                   // else it waits for DisPlaySpeechBubble
    bool isSound = true;
    bool isDuplication = false;  // a small bubble leaves the target's others showing
};

}  // namespace SpeechBubble

// The picture bubbles above the people and things of a stage. The stage's table says what each of them can show:
//
//     bubbles.ShowOwnBubble(owl);  // the first of the owl's
//     _thought = bubbles.SetDeleteCount(owl, 2.0f);
//     if (bubbles.GetDeleteCount(_thought.get()) <= 0.0f) ...
//
// Below a target lies one anchor, below that the frames, and in a frame's first child the contents. All are told apart
// by their names, targets too. Nothing is ever destroyed: a bubble that is asked for again is switched on again.
class scr_SpeechBubbleManager final : public engine::Tracked {
public:
    using SceneObject = engine::SceneObject;
    using SpeechBubbleClass = SpeechBubble::SpeechBubbleClass;

    // Something that is drawn in front of the scenery: halfway to the camera, at half its size.
    struct PriorityClass {
        engine::Ref<SceneObject> targetSceneObject;
        engine::Vector3 offsetPosition;  // where it belongs, below its parent
    };

    struct SpeechBubbleInfo : engine::Tracked {
        engine::Ref<SceneObject> speechBubble;  // the frame; none for a bare icon
        std::vector<engine::Ref<SceneObject>> speechBubbleContentList;
        PriorityClass priorityClass;  // of the anchor
        float deleteCount = 0.0f;     // seconds
    };

    void SetCamera3D(engine::Camera* camera);
    // Chooses the stage's table, and answers the templates and sounds that have to be loaded for it.
    std::vector<engine::EnumKey> SetupResourceList(SpeechBubble::SpeechBubbleData::eStageID eStageID);
    void GameUpdate();

    // What the table has for this object; none when it has nothing.
    const SpeechBubble::Data* GetSpeechBubbleData(const SceneObject* targetObject) const;
    const SpeechBubbleClass* GetOwnBubble(const SceneObject* targetObject, int index = 0) const;

    // Both answer the frame; none for a bare icon, and when nothing was made.
    SceneObject* CreateSpeechBubble(SceneObject* targetObject, const SpeechBubbleClass& speechBubbleClass,
                                    const SpeechBubble::Options& options = {});
    SceneObject* ShowOwnBubble(SceneObject* targetObject, int index = 0, const SpeechBubble::Options& options = {});

    // Made in the next update. All that were registered until then make one sound together, unless that is turned off.
    void RegisterSpeechBubble(SceneObject* targetObject, const SpeechBubbleClass& speechBubbleClass,
                              const SpeechBubble::Options& options = {});
    void RegisterSpeechBubbleSound(bool isSound) { m_isRegisteredSound = isSound; }

    // All bubbles of the target; only showing makes a sound.
    void DisPlaySpeechBubble(const SceneObject* targetSceneObject, bool isDisplay, bool isSound);
    // Those that show.
    void DeleteSpeechBubble(const SceneObject* targetSceneObject);
    void LoopAnimSpeechBubble(const SceneObject* targetSceneObject);
    SpeechBubbleInfo* SetDeleteCount(const SceneObject* targetObject, float count);  // the first of them, or none
    float GetDeleteCount(const SpeechBubbleInfo* speechBubble) const;                // 0 when it is gone

    // From now on it is drawn in front of the scenery, like a bubble.
    void SetPriorityClass(SceneObject* sceneObject);

    // What lies in a frame, in the table's order.
    static std::vector<SceneObject*> GetSpeechBubbleContent(const SceneObject* speechBubble);

private:
    using Bubbles = std::vector<SpeechBubbleInfo*>;

    struct AttachedObjectInfo {
        engine::Ref<SceneObject> targetObject;
        std::vector<engine::Owned<SpeechBubbleInfo>> speechBubbleInfoList;
    };
    struct Request {
        engine::Ref<SceneObject> targetObject;
        SpeechBubbleClass speechBubbleClass;
        SpeechBubble::Options options;
    };

    SceneObject* ShowFramedIcon(SceneObject& target, const SpeechBubbleClass& layout, SceneObject* animObject);
    void ShowBareIcon(SceneObject& target, const SpeechBubbleClass& layout, SceneObject* animObject);
    SceneObject* ShowBigBubble(SceneObject& target, const SpeechBubbleClass& layout);
    SceneObject* PlaceAnchor(SceneObject& target, const engine::Vector3& offset) const;
    void Attach(SceneObject& target, SceneObject* frame, const std::vector<SceneObject*>& contents,
                const PriorityClass& anchor);

    Bubbles BubblesOf(const SceneObject* target) const;
    Bubbles ShownBubblesOf(const SceneObject* target) const;

    void CreateRegistered();
    void PullAllForward() const;
    void CountDown();

    std::span<const SpeechBubble::Data> m_targetDataList;
    engine::Ref<engine::Camera> m_camera3D;
    std::vector<AttachedObjectInfo> m_attachedSpeechBubbleSceneObjectList;
    std::vector<PriorityClass> m_priorityClassList;
    std::vector<engine::Ref<SpeechBubbleInfo>> m_deleteSpeechBubbleList;
    std::vector<Request> m_registerSpeechBubble;
    bool m_isRegisteredSound = true;
};
