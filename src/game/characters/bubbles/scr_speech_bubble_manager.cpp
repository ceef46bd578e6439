/*
 * Shows speech bubbles over scene objects and keeps track of them. SetupResourceList picks the
 * stage's table and names what to load; later calls look up a target's layout there and make its
 * bubble, at once or with the next GameUpdate. Bubbles hang on one anchor object under their
 * target and are recorded under the target's name, so hiding, counting down and reusing all go
 * through BubblesOf. Hidden or deleted bubbles are only switched off and stay recorded, to be
 * switched on again when asked for. Each GameUpdate makes the waiting bubbles, pulls visible ones
 * towards the camera and runs down the delete counts.
 */
#include "game/characters/bubbles/scr_speech_bubble_manager.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <utility>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/animation/animator.h"
#include "engine/base/lists.h"
#include "engine/picture/camera.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/system/objects/bill_board_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

using engine::Animator;
using engine::Ref;
using engine::SceneObject;
using engine::Vector3;
using kvatMiddle::ResourceManager::GetLoadedResource;
using SpeechBubble::Options;
using SpeechBubbleInfo = scr_SpeechBubbleManager::SpeechBubbleInfo;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;

namespace {

// PlaceAnchor finds the anchor again by this name, so no other child of a target may bear it.
constexpr std::string_view TMP_OBJ_NAME = "SpeechBubble";
// Used both for the way to the camera and for the scale. The two must be equal for the bubble to
// keep its apparent size.
constexpr float PRIORITY_RATIO = 0.5f;

// One for each wish of a big bubble that is fulfilled.
constexpr Wav kGiveSounds[] = {Wav::snd1000secomgive1, Wav::snd1000secomgive2, Wav::snd1000secomgive3,
                               Wav::snd1000secomgive4};

// None for a world that has no bubbles.
std::optional<std::span<const SpeechBubble::Data>> TableOf(SpeechBubble::SpeechBubbleData::eStageID stage) {
    using namespace SpeechBubble::SpeechBubbleData;
    // Indexed by the number of the stage, so the order must follow the enum: index 0 gives ST1 and
    // index 1 gives ST3, as there is no ST2 table.
    const std::span<const SpeechBubble::Data> tables[] = {
        ST1_speechBubbleDataList,  ST3_speechBubbleDataList,  ST4_speechBubbleDataList, ST5_speechBubbleDataList,
        ST6_speechBubbleDataList,  ST7_speechBubbleDataList,  ST8_speechBubbleDataList, ST9_speechBubbleDataList,
        ST10_speechBubbleDataList, ST11_speechBubbleDataList,
    };
    // A negative stage becomes a huge number when cast, so the one comparison below rejects it
    // together with 10 and above.
    const auto index = static_cast<std::size_t>(stage);
    return index < std::size(tables) ? std::optional(tables[index]) : std::nullopt;
}

void PlayPop() {
    SoundManager::PlaySE(Wav::snd1000seemopop);
}

// Looser than HasSameName: an object called "cat_2" matches a template called "cat". Null on
// either side is no match, so templates that aren't loaded are passed over.
bool NameContains(const SceneObject* object, const SceneObject* part) {
    return object != nullptr && part != nullptr && object->name().find(part->name()) != std::string::npos;
}

bool HasSameName(const SceneObject* a, const SceneObject* b) {
    return a != nullptr && b != nullptr && a->name() == b->name();
}

void Switch(const Ref<SceneObject>& object, bool is_on) {
    if (object) {
        object->SetActive(is_on);
    }
}

// A copy that is called like its template; an empty object for a template that isn't loaded.
SceneObject* CreateObject(const SceneObject* original, SceneObject* parent) {
    if (original == nullptr) {
        return SceneObject::Create("empty", parent, engine::Keep::Local);
    }
    SceneObject* copy = engine::Instantiate(original, parent);
    copy->SetName(original->name());
    // The name is what ties a copy to its template later: HasSameName and NameContains find
    // existing frames and icons by it.
    return copy;
}

// Those of the frame's contents that there is room for.
std::vector<SceneObject*> FillFrame(const SceneObject& frame, const std::vector<const SceneObject*>& originals) {
    std::vector<SceneObject*> contents;
    // The first child of a frame is the holder of its contents; GetSpeechBubbleContent reads them
    // from the same place.
    if (SceneObject* holder = frame.Child(0)) {
        for (const SceneObject* original : originals) {
            contents.push_back(CreateObject(original, holder));
        }
    }
    return contents;
}

// Bubbles that aren't big show just the first content of their layout; null if the list is empty.
const SceneObject* FirstContentOf(const SpeechBubble::SpeechBubbleClass& layout) {
    return layout.contentIDList.empty() ? nullptr : GetLoadedResource(layout.contentIDList.front());
}

template <class Matches>
SceneObject* FindContent(const SpeechBubbleInfo& bubble, Matches matches) {
    for (const Ref<SceneObject>& content : bubble.speechBubbleContentList) {
        if (content && matches(content.get())) {
            return content.get();
        }
    }
    return nullptr;
}

SceneObject* ContentCalledLike(const SpeechBubbleInfo& bubble, const SceneObject* original) {
    return FindContent(bubble, [original](const SceneObject* content) { return HasSameName(content, original); });
}

// This decides whether a bubble counts as shown. Active in the scene also depends on the parents,
// so a content that is switched on inside a hidden frame doesn't count.
SceneObject* GetOnSpeechBubbleContent(const SpeechBubbleInfo& bubble) {
    return FindContent(bubble, [](const SceneObject* content) { return content->IsActiveInScene(); });
}

// The new bubble goes on with the motion of the object whose place it takes.
void TakeOver(SceneObject* animObject, const SceneObject& bubble) {
    if (animObject == nullptr) {
        return;
    }
    // Only the animators that are running are copied from, but the new bubble is searched in full;
    // the two lists are paired by position, and what is left over in the longer one keeps its own
    // motion.
    const std::vector<Animator*> from = animObject->GetAllInActiveTree<Animator>();
    const std::vector<Animator*> to = bubble.GetAllInTree<Animator>();
    for (std::size_t i = 0; i < std::min(from.size(), to.size()); ++i) {
        // Only the fraction counts: a normalized time of 2.3, the third round of a loop, starts
        // the new clip at 0.3.
        to[i]->Play(from[i]->ClipName(), std::fmod(from[i]->NormalizedTime(), 1.0f));
    }
    animObject->SetActive(false);
}

// What has no animator stays as it is.
void Delete(const SpeechBubbleInfo& bubble) {
    // Both objects are looked up before the loop begins. Once the frame is switched off, its
    // content is no longer active in the scene and wouldn't be found.
    for (SceneObject* object : {bubble.speechBubble.get(), GetOnSpeechBubbleContent(bubble)}) {
        if (Animator* animator = object != nullptr ? object->Get<Animator>() : nullptr) {
            animator->SetTrigger("out");
            object->SetActive(false);
        }
    }
}

void PullForward(const scr_SpeechBubbleManager::PriorityClass& placed, const Vector3& camera) {
    if (!placed.targetSceneObject) {
        return;
    }
    engine::Transform& transform = placed.targetSceneObject->transform();
    // Back to the true place first, since the step below starts from the current position. Without
    // this a bubble 10 units from the camera would be at 5 after one frame, at 2.5 after the next,
    // and so on into the camera.
    transform.SetLocalPosition(placed.offsetPosition);
    transform.SetPosition(Lerp(transform.Position(), camera, PRIORITY_RATIO));
    // Half the distance and half the size look the same in perspective: size 1 at 10 units covers
    // as much as size 0.5 at 5. The bubble gets in front of things without seeming to grow.
    transform.SetLocalScale(Vector3::kOne * PRIORITY_RATIO);
}

}  // namespace

void scr_SpeechBubbleManager::SetCamera3D(engine::Camera* camera) {
    m_camera3D = camera;
}

std::vector<engine::EnumKey> scr_SpeechBubbleManager::SetupResourceList(
    SpeechBubble::SpeechBubbleData::eStageID eStageID) {
    // A stage without a table leaves the list as it was before.
    m_targetDataList = TableOf(eStageID).value_or(m_targetDataList);
    std::vector<engine::EnumKey> list;
    const auto add = [&list](Template id) {
        // Many rows share the same frames and icons; each is listed once, and NONE, which stands
        // for no frame, isn't listed.
        if (id != Template::NONE && !engine::Contains(list, engine::EnumKey(id))) {
            list.emplace_back(id);
        }
    };
    std::size_t most_wishes = 0;
    for (const SpeechBubble::Data& data : m_targetDataList) {
        add(data.targetObjectID);
        for (const SpeechBubbleClass& layout : data.speechBubbleList) {
            // Layouts that aren't big count as 0, so only big bubbles bring in the check mark and
            // the sounds.
            most_wishes = std::max(most_wishes, layout.isBig ? layout.contentIDList.size() : 0);
            add(layout.speechBubbleID);
            std::ranges::for_each(layout.contentIDList, add);
        }
    }
    if (most_wishes > 0) {
        list.emplace_back(Template::prf1000reqcheck);
        // A sound for each wish as far as there are sounds: three wishes list the first three, six
        // wishes all four.
        list.insert(list.end(), kGiveSounds, kGiveSounds + std::min(most_wishes, std::size(kGiveSounds)));
    }
    return list;
}

const SpeechBubble::Data* scr_SpeechBubbleManager::GetSpeechBubbleData(const SceneObject* targetObject) const {
    // The first row that matches wins. As names need only be contained, a row for "cat" in front
    // of one for "cat_big" would also catch the object "cat_big".
    for (const SpeechBubble::Data& data : m_targetDataList) {
        if (NameContains(targetObject, GetLoadedResource(data.targetObjectID))) {
            return &data;
        }
    }
    return nullptr;
}

const SpeechBubble::SpeechBubbleClass* scr_SpeechBubbleManager::GetOwnBubble(const SceneObject* targetObject,
                                                                             int index) const {
    const SpeechBubble::Data* data = GetSpeechBubbleData(targetObject);
    // An index outside the target's list gives null instead of an error, so ShowOwnBubble can pass
    // on any number and simply shows nothing.
    const bool is_listed = data != nullptr && index >= 0 && index < std::ssize(data->speechBubbleList);
    return is_listed ? &data->speechBubbleList[static_cast<std::size_t>(index)] : nullptr;
}

// --- Making bubbles

SceneObject* scr_SpeechBubbleManager::ShowOwnBubble(SceneObject* targetObject, int index, const Options& options) {
    const SpeechBubbleClass* layout = GetOwnBubble(targetObject, index);
    return layout != nullptr ? CreateSpeechBubble(targetObject, *layout, options) : nullptr;
}

SceneObject* scr_SpeechBubbleManager::CreateSpeechBubble(SceneObject* targetObject,
                                                         const SpeechBubbleClass& speechBubbleClass,
                                                         const Options& options) {
    if (targetObject == nullptr) {
        return nullptr;
    }
    // A normal bubble replaces what the target shows, so everything is switched off first and the
    // functions below switch on what they need. With isDuplication the old bubbles stay beside the
    // new one; a big bubble never clears them.
    if (!speechBubbleClass.isBig && !options.isDuplication) {
        DisPlaySpeechBubble(targetObject, false, false);
    }
    SceneObject* frame = nullptr;
    if (speechBubbleClass.isBig) {
        frame = ShowBigBubble(*targetObject, speechBubbleClass);
    } else if (speechBubbleClass.speechBubbleID != Template::NONE) {
        frame = ShowFramedIcon(*targetObject, speechBubbleClass, options.animObject.get());
    } else {
        // There is no frame to return, so the caller gets null and no pop is played, although the
        // icon is shown.
        ShowBareIcon(*targetObject, speechBubbleClass, options.animObject.get());
    }
    if (!options.isActive) {
        // The bubble is made but kept hidden for a later DisPlaySpeechBubble. This hides all the
        // bubbles of the target, not just the new one.
        DisPlaySpeechBubble(targetObject, false, false);
    } else if (options.isSound && frame != nullptr) {
        PlayPop();
    }
    return frame;
}

// A frame that is there already collects the icons that it is asked for.
SceneObject* scr_SpeechBubbleManager::ShowFramedIcon(SceneObject& target, const SpeechBubbleClass& layout,
                                                     SceneObject* animObject) {
    const SceneObject* frame_template = GetLoadedResource(layout.speechBubbleID);
    const SceneObject* icon_template = FirstContentOf(layout);
    // Pointers to the records, which are held by owning pointers and so stay where they are while
    // the lists around them grow.
    const Bubbles bubbles = BubblesOf(&target);
    // A frame of the same kind is reused even while hidden, as nothing here takes a bubble out of
    // the records.
    const auto found = std::ranges::find_if(bubbles, [&](const SpeechBubbleInfo* bubble) {
        return NameContains(bubble->speechBubble.get(), frame_template);
    });
    if (found == bubbles.end()) {
        SceneObject* anchor = PlaceAnchor(target, layout.position);
        SceneObject* frame = CreateObject(frame_template, anchor);
        Attach(target, frame, FillFrame(*frame, {icon_template}), {anchor, layout.position});
        TakeOver(animObject, *frame);
        return frame;
    }

    SceneObject* frame = (*found)->speechBubble.get();
    // Null if this frame hasn't held the icon yet; the loop below then switches on no content, and
    // the icon is made after it.
    const SceneObject* icon = ContentCalledLike(**found, icon_template);
    for (const SpeechBubbleInfo* bubble : bubbles) {
        if (NameContains(bubble->speechBubble.get(), frame)) {
            Switch(bubble->speechBubble, true);
        }
        Switch(FindContent(*bubble, [icon](const SceneObject* content) { return NameContains(content, icon); }), true);
    }
    if (icon == nullptr) {
        // The shared anchor moves to the new layout's offset only when an icon is added; showing a
        // known icon again leaves it where it is.
        PlaceAnchor(target, layout.position);
        std::ranges::copy(FillFrame(*frame, {icon_template}), std::back_inserter((*found)->speechBubbleContentList));
    }
    return frame;
}

void scr_SpeechBubbleManager::ShowBareIcon(SceneObject& target, const SpeechBubbleClass& layout,
                                           SceneObject* animObject) {
    const SceneObject* icon_template = FirstContentOf(layout);
    for (const SpeechBubbleInfo* bubble : BubblesOf(&target)) {
        if (SceneObject* icon = ContentCalledLike(*bubble, icon_template)) {
            icon->SetActive(true);
            // The icon has been there before, so it is just switched on: the anchor stays, and
            // animObject is neither copied from nor hidden.
            return;
        }
    }
    SceneObject* anchor = PlaceAnchor(target, layout.position);
    SceneObject* icon = CreateObject(icon_template, anchor);
    // Recorded with a null frame, so code that goes through the records must allow for a bubble
    // without one.
    Attach(target, nullptr, {icon}, {anchor, layout.position});
    TakeOver(animObject, *icon);
}

SceneObject* scr_SpeechBubbleManager::ShowBigBubble(SceneObject& target, const SpeechBubbleClass& layout) {
    const SceneObject* frame_template = GetLoadedResource(layout.speechBubbleID);
    std::vector<const SceneObject*> wishes;
    for (const Template id : layout.contentIDList) {
        if (const SceneObject* wish = GetLoadedResource(id)) {
            wishes.push_back(wish);
        }
    }
    // Wishes that aren't loaded were left out above; without a frame or a single wish nothing is
    // made, and the target's old bubbles stay as they are.
    if (frame_template == nullptr || wishes.empty()) {
        return nullptr;
    }

    SceneObject* anchor = PlaceAnchor(target, layout.position);
    SceneObject* frame = nullptr;
    bool has_wishes = false;
    for (const SpeechBubbleInfo* bubble : BubblesOf(&target)) {
        // The name must be exactly that of the template, unlike the framed icons, where containing
        // it is enough.
        if (frame == nullptr && HasSameName(bubble->speechBubble.get(), frame_template)) {
            frame = bubble->speechBubble.get();
            frame->SetActive(true);
        }
        for (const Ref<SceneObject>& content : bubble->speechBubbleContentList) {
            if (std::ranges::any_of(wishes,
                                    [&](const SceneObject* wish) { return HasSameName(content.get(), wish); })) {
                content->SetActive(true);
                // One wish found is enough to treat the set as already made, since FillFrame makes
                // the wishes together.
                has_wishes = true;
            }
        }
    }
    if (frame == nullptr) {
        frame = CreateObject(frame_template, anchor);
    }
    // Filled only the first time; later calls just switch the old wishes on again. Attaching them
    // twice would show each wish double.
    if (!has_wishes) {
        Attach(target, frame, FillFrame(*frame, wishes), {anchor, layout.position});
    }
    return frame;
}

SceneObject* scr_SpeechBubbleManager::PlaceAnchor(SceneObject& target, const Vector3& offset) const {
    // One anchor for each target, made on first use, so its bubbles share one billboard and one
    // position.
    SceneObject* anchor = target.FindChild(TMP_OBJ_NAME);
    if (anchor == nullptr) {
        anchor = SceneObject::Create(std::string(TMP_OBJ_NAME), &target, engine::Keep::Local);
        anchor->Add<kvatBillBoard>()->BillBoard(m_camera3D.get());
    }
    anchor->transform().SetLocalPosition(offset);
    // PullForward leaves the anchor scaled down; this brings it back to full size.
    anchor->transform().SetLocalScale(Vector3::kOne);
    return anchor;
}

void scr_SpeechBubbleManager::Attach(SceneObject& target, SceneObject* frame, const std::vector<SceneObject*>& contents,
                                     const PriorityClass& anchor) {
    auto bubble = engine::Make<SpeechBubbleInfo>();
    bubble->speechBubble = frame;
    bubble->speechBubbleContentList.assign(contents.begin(), contents.end());
    bubble->priorityClass = anchor;

    auto& entries = m_attachedSpeechBubbleSceneObjectList;
    // Targets are told apart by name, not by address. Two objects with the same name share one
    // entry, and hiding or deleting the bubbles of one also affects those of the other.
    auto entry = std::ranges::find_if(
        entries, [&target](const AttachedObjectInfo& each) { return HasSameName(each.targetObject.get(), &target); });
    if (entry == entries.end()) {
        // The insert may move the entries, so the iterator it returns has to replace the old one
        // before it is used below.
        entry = entries.insert(entry, {&target, {}});
    }
    entry->speechBubbleInfoList.push_back(std::move(bubble));
}

void scr_SpeechBubbleManager::RegisterSpeechBubble(SceneObject* targetObject,
                                                   const SpeechBubbleClass& speechBubbleClass, const Options& options) {
    m_registerSpeechBubble.push_back({targetObject, speechBubbleClass, options});
    // Only the stored copy is muted. CreateRegistered plays one pop for the whole batch, so three
    // bubbles registered in one frame don't sound three times.
    m_registerSpeechBubble.back().options.isSound = false;
}

// --- Bubbles that are there

scr_SpeechBubbleManager::Bubbles scr_SpeechBubbleManager::BubblesOf(const SceneObject* target) const {
    Bubbles bubbles;
    for (const AttachedObjectInfo& entry : m_attachedSpeechBubbleSceneObjectList) {
        if (HasSameName(entry.targetObject.get(), target)) {
            for (const auto& bubble : entry.speechBubbleInfoList) {
                bubbles.push_back(bubble.get());
            }
        }
    }
    return bubbles;
}

// Shown means that a content is visible; a frame alone, without an active content, doesn't count.
scr_SpeechBubbleManager::Bubbles scr_SpeechBubbleManager::ShownBubblesOf(const SceneObject* target) const {
    Bubbles bubbles = BubblesOf(target);
    std::erase_if(bubbles, [](const SpeechBubbleInfo* bubble) { return GetOnSpeechBubbleContent(*bubble) == nullptr; });
    return bubbles;
}

void scr_SpeechBubbleManager::DisPlaySpeechBubble(const SceneObject* targetSceneObject, bool isDisplay, bool isSound) {
    for (const SpeechBubbleInfo* bubble : BubblesOf(targetSceneObject)) {
        // Frame and contents are switched separately, because a bare icon has no frame whose state
        // it could follow.
        Switch(bubble->speechBubble, isDisplay);
        for (const Ref<SceneObject>& content : bubble->speechBubbleContentList) {
            Switch(content, isDisplay);
        }
        // Plays for each framed bubble, so a target with two frames asks for the sound twice.
        if (isDisplay && isSound && bubble->speechBubble) {
            PlayPop();
        }
    }
}

void scr_SpeechBubbleManager::DeleteSpeechBubble(const SceneObject* targetSceneObject) {
    // ShownBubblesOf hands out a finished list, so switching bubbles off here doesn't disturb the
    // loop.
    for (const SpeechBubbleInfo* bubble : ShownBubblesOf(targetSceneObject)) {
        Delete(*bubble);
    }
}

void scr_SpeechBubbleManager::LoopAnimSpeechBubble(const SceneObject* targetSceneObject) {
    for (const SpeechBubbleInfo* bubble : ShownBubblesOf(targetSceneObject)) {
        if (Animator* animator = bubble->speechBubble ? bubble->speechBubble->Get<Animator>() : nullptr) {
            animator->Play("ani_10_00_emo_blnT_lp");
        }
    }
}

// Starts or restarts the countdown for all shown bubbles of the target and returns the first,
// whose rest GetDeleteCount can tell; null if nothing is shown. A new count replaces one that is
// still running.
SpeechBubbleInfo* scr_SpeechBubbleManager::SetDeleteCount(const SceneObject* targetObject, float count) {
    const Bubbles shown = ShownBubblesOf(targetObject);
    for (SpeechBubbleInfo* bubble : shown) {
        bubble->deleteCount = count;
        if (!engine::Contains(m_deleteSpeechBubbleList, bubble)) {  // listed twice it would count twice as fast
            m_deleteSpeechBubbleList.emplace_back(bubble);
        }
    }
    return shown.empty() ? nullptr : shown.front();
}

// Null gives 0, the same as a count that has run out, so the result of SetDeleteCount can be
// passed in unchecked.
float scr_SpeechBubbleManager::GetDeleteCount(const SpeechBubbleInfo* speechBubble) const {
    return speechBubble != nullptr ? speechBubble->deleteCount : 0.0f;
}

void scr_SpeechBubbleManager::SetPriorityClass(SceneObject* sceneObject) {
    // One that is pulled forward already has its true place in the list, not in its transform.
    if (sceneObject != nullptr &&
        !engine::Contains(m_priorityClassList, sceneObject, &PriorityClass::targetSceneObject)) {
        // The current local position is kept as the true one, to which PullForward returns before
        // each pull. The object must therefore stand in its right place when it is handed over.
        m_priorityClassList.push_back({sceneObject, sceneObject->transform().LocalPosition()});
    }
}

std::vector<SceneObject*> scr_SpeechBubbleManager::GetSpeechBubbleContent(const SceneObject* speechBubble) {
    const SceneObject* holder = speechBubble != nullptr ? speechBubble->Child(0) : nullptr;
    return holder != nullptr ? holder->Children() : std::vector<SceneObject*>();
}

// --- The frame

void scr_SpeechBubbleManager::GameUpdate() {
    // First, so that a bubble made in this frame is already pulled forward in the same frame.
    CreateRegistered();
    PullAllForward();
    CountDown();
}

void scr_SpeechBubbleManager::CreateRegistered() {
    if (m_registerSpeechBubble.empty()) {
        return;
    }
    // The list is emptied before the work begins, so a request that came in meanwhile would wait
    // for the next update instead of changing the list under the loop.
    for (const Request& request : std::exchange(m_registerSpeechBubble, {})) {
        CreateSpeechBubble(request.targetObject.get(), request.speechBubbleClass, request.options);
    }
    // A false flag mutes the pop of this batch only, as the exchange sets it back to true. It is
    // left alone while no requests are waiting.
    if (std::exchange(m_isRegisteredSound, true)) {
        PlayPop();
    }
}

// The bubbles of a target share its anchor, so the last one decides where they are.
void scr_SpeechBubbleManager::PullAllForward() const {
    if (!m_camera3D) {
        return;
    }
    const Vector3 camera = m_camera3D->object().transform().Position();
    for (const AttachedObjectInfo& entry : m_attachedSpeechBubbleSceneObjectList) {
        const auto& bubbles = entry.speechBubbleInfoList;
        // Targets without a visible bubble are skipped. If one is visible, the places of the
        // hidden ones are applied too.
        if (std::ranges::any_of(bubbles,
                                [](const auto& bubble) { return GetOnSpeechBubbleContent(*bubble) != nullptr; })) {
            for (const auto& bubble : bubbles) {
                PullForward(bubble->priorityClass, camera);
            }
        }
    }
    // Objects given to SetPriorityClass are pulled in every frame, whether or not they have a
    // bubble.
    for (const PriorityClass& placed : m_priorityClassList) {
        PullForward(placed, camera);
    }
}

void scr_SpeechBubbleManager::CountDown() {
    for (const Ref<SpeechBubbleInfo>& bubble : m_deleteSpeechBubbleList) {
        // Stops at 0: a count of 0.05 with frames of 0.03 goes to 0.02 and then to 0, where the
        // bubble is switched off. A count set to 0 runs out at the next update.
        bubble->deleteCount = std::max(bubble->deleteCount - engine::clock::FrameTime(), 0.0f);
        if (bubble->deleteCount <= 0.0f) {
            Delete(*bubble);
        }
    }
    // Taken out after the loop, as erasing inside it would upset the iteration. A bubble shown
    // again later thus has no old count that would hide it.
    std::erase_if(m_deleteSpeechBubbleList,
                  [](const Ref<SpeechBubbleInfo>& bubble) { return bubble->deleteCount <= 0.0f; });
}
