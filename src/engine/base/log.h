#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/callback.h"

// The two logs. The game's own log obeys the game's switch and can be subscribed to. The engine's diagnostics
// always reach the error output and make a test fail.

namespace engine {

enum class LogKind { Error, Assert, Warning, Log, Exception };

namespace log {

// What the game has to say. Nothing happens while the log is switched off, subscribers included.
void Write(std::string_view text, LogKind kind = LogKind::Log);
void SetEnabled(bool enabled);
bool IsEnabled();

// Subscribers get text, stack trace (empty here) and kind.
using Received = Event<const std::string&, const std::string&, LogKind>;
Received& OnReceived();

}  // namespace log

// Diagnostics: errors lost in dropped tasks, missing assets, damaged saves. Each names the thing concerned.
void ReportError(std::string_view text);

// The diagnostics of this run so far. A test that expects some takes them; others fail when any are left.
std::vector<std::string> TakeReportedErrors();

}  // namespace engine
