/*
 * Builds each form from a few coroutines that load a single id, a list together, or a list in
 * sequence. Those that give back a Task leave the waiting to the caller; the others hand the
 * coroutine to Start and report through a callback or flag. Handles and callbacks are passed by
 * value, because the coroutine may outlive the call. Forms that return responses use
 * LoadWithObjects, those that only tell the end use LoadAndRegist.
 */
#include "middle/resource/resource_manager_imp.h"

#include "engine/base/log.h"

// The many forms of a load request.

namespace kvatMiddle::ResourceManager {

namespace {

using EntryCallback = Callback<void(const LoadResponseParam&)>;
using ListCallback = Callback<void(const LoadResponses&)>;
using EntryProcess = Callback<bool(const LoadResponseParam&)>;
using PackProcess = Callback<bool(const LoadResponses&, const PackLoadResponseParam&)>;
using PackCallback = Callback<void(const PackLoadResponseParam&)>;

// Repeats what was requested and says nothing about success. Only LoadTogether looks at the result
// of a load; the other forms respond after a failure too.
LoadResponseParam ResponseOf(const ResourceHandle& handle) {
    return {handle.id, handle.type, handle.address};
}

Task<> LoadThenReport(ResourceHandle handle, EntryCallback complete_callback) {
    complete_callback(co_await ReqLoadResourceAsync(handle));
}

Task<> LoadThenCall(ResourceHandle handle, Callback<void()> complete_callback) {
    co_await LoadAndRegist(handle);
    complete_callback();
}

Task<> LoadThenSet(ResourceHandle handle, engine::Ref<CompFlag> is_completed) {
    co_await LoadAndRegist(handle);
    // The flag may be null; the load then runs without telling anyone. It is set after a failed
    // load as well.
    if (is_completed) {
        is_completed->flag = true;
    }
}

Task<> LoadTogether(ResourceHandles handles, ListCallback complete_callback) {
    // All loads are collected before the first is awaited, so none waits for its turn.
    std::vector<Task<bool>> loads;
    for (const ResourceHandle& handle : handles) {
        loads.push_back(LoadWithObjects(handle));
    }
    LoadResponses responses;
    for (std::size_t i = 0; i < handles.size(); ++i) {
        // Responses come in the order of the request, whichever load ends first, and failed ones
        // are left out. If the second of three fails, the list has two entries, so its positions
        // don't match those of the ids.
        if (co_await loads[i]) {
            responses.push_back(ResponseOf(handles[i]));
        }
    }
    complete_callback(responses);
}

Task<LoadResponses> LoadOneByOne(ResourceHandles handles, EntryProcess proccess_callback) {
    LoadResponses responses;
    for (const ResourceHandle& handle : handles) {
        responses.push_back(co_await ReqLoadResourceAsync(handle));
        // True from the callback cancels the rest. The response it was called with stays in the
        // list.
        if (proccess_callback(responses.back())) {
            engine::log::Write("canceled!!!");
            break;
        }
    }
    co_return responses;
}

Task<> LoadOneByOneThenReport(ResourceHandles handles, EntryProcess proccess_callback, ListCallback complete_callback) {
    complete_callback(co_await LoadOneByOne(std::move(handles), std::move(proccess_callback)));
}

Task<> LoadListByList(std::shared_ptr<PackLoadRequest> pack, PackProcess proccess_callback,
                      PackCallback complete_callback) {
    using enum PackLoadResponseParam::eStatus;
    PackLoadResponseParam state{.status = Running};
    for (std::size_t i = 0; i < pack->allRequest.size() && state.status == Running; ++i) {
        const LoadResponses responses = co_await LoadOneByOne(pack->allRequest[i], nullptr);
        // Counts the list just finished: with four lists the steps are 0.25, 0.5, 0.75 and 1. The
        // casts prevent an integer division, which would give 0 until the end.
        state.progress = static_cast<float>(i + 1) / static_cast<float>(pack->allRequest.size());
        if (proccess_callback(responses, state)) {
            engine::log::Write("canceled!!!");
            // Ends the loop through its condition. A cancel at the second of four lists reports
            // Canceled with a progress of 0.5, and one at the last list is still Canceled.
            state.status = Canceled;
        }
    }
    // An empty pack gets here without a step and is Completed at once.
    if (state.status == Running) {
        state.status = Completed;
    }
    complete_callback(state);
    // Set after the callback and also after a cancel, so whoever polls it knows that the callback
    // has returned.
    pack->isCompleted = true;
}

ResourceHandles Flattened(const PackLoadRequest& pack) {
    ResourceHandles handles;
    for (const std::vector<LoadRequest>& list : pack.allRequest) {
        // Each LoadRequest becomes a ResourceHandle here, which looks up its address. The order
        // stays, the borders between the lists are lost.
        handles.insert(handles.end(), list.begin(), list.end());
    }
    return handles;
}

}  // namespace

Task<LoadResponseParam> ReqLoadResourceAsync(ResourceHandle id) {
    co_await LoadWithObjects(id);
    co_return ResponseOf(id);
}

void ReqLoadResource(ResourceHandle id, EntryCallback complete_callback) {
    Start(LoadThenReport(id, std::move(complete_callback)));
}

Task<> ReqLoadResource(ResourceHandle id) {
    co_await LoadAndRegist(id);
}

void ReqLoadResource(ResourceHandle id, Callback<void()> complete_callback) {
    Start(LoadThenCall(id, std::move(complete_callback)));
}

void ReqLoadResource(ResourceHandle id, CompFlag* is_completed) {
    Start(LoadThenSet(id, is_completed));
}

void ReqLoadResource(ResourceHandles ids, ListCallback complete_callback) {
    Start(LoadTogether(std::move(ids), std::move(complete_callback)));
}

void ReqLoadResource(const PackLoadRequest& pack, ListCallback complete_callback) {
    // The pack is flattened before the load starts, so the caller needn't keep it.
    ReqLoadResource(Flattened(pack), std::move(complete_callback));
}

void ReqLoadResourceMultiThread(const PackLoadRequest& pack, ListCallback complete_callback) {
    // Loads start at once and are made between two frames, so there is nothing for other threads to do. A model file
    // is loaded for what it holds first.
    ResourceHandles handles = Flattened(pack);
    for (ResourceHandle& handle : handles) {
        handle.type_engine = engine::AssetKind::None;
    }
    ReqLoadResource(std::move(handles), std::move(complete_callback));
}

void ReqLoadResource(const ResourceHandles& ids, EntryCallback complete_callback) {
    // The callback comes once for each id, and not at all for an empty list. The form with a
    // ListCallback calls once in any case.
    for (const ResourceHandle& id : ids) {
        ReqLoadResource(id, complete_callback);
    }
}

void ReqLoadResource(ResourceHandles ids, EntryProcess proccess_callback, ListCallback complete_callback) {
    Start(LoadOneByOneThenReport(std::move(ids), std::move(proccess_callback), std::move(complete_callback)));
}

void ReqLoadResource(std::shared_ptr<PackLoadRequest> pack, PackProcess proccess_callback,
                     PackCallback complete_callback) {
    // The coroutine shares the pack, since it reads the lists between loads and sets isCompleted
    // at the end.
    Start(LoadListByList(std::move(pack), std::move(proccess_callback), std::move(complete_callback)));
}

}  // namespace kvatMiddle::ResourceManager
