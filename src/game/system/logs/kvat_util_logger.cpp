#include "game/system/logs/kvat_util_logger.h"

#include <fmt/format.h>

#include <fstream>

#include "engine/run/clock.h"

namespace {

std::string_view NameOf(engine::LogKind kind) {
    switch (kind) {
        case engine::LogKind::Error:
            return "Error";
        case engine::LogKind::Assert:
            return "Assert";
        case engine::LogKind::Warning:
            return "Warning";
        case engine::LogKind::Log:
            return "Log";
        case engine::LogKind::Exception:
            return "Exception";
    }
    return "";
}

}  // namespace

void kvatUtilLogger::AttachLogger() {
    engine::log::OnReceived().Add(engine::Bind(this, &kvatUtilLogger::Logger));
}

void kvatUtilLogger::DetachLogger() {
    engine::log::OnReceived().Remove(engine::Bind(this, &kvatUtilLogger::Logger));
}

void kvatUtilLogger::Logger(const std::string& logString, const std::string& /*stackTrace*/, engine::LogKind type) {
    const std::string now = engine::clock::LocalNow().ToText("yyyy/MM/dd HH:mm:ss");
    lines_.Enqueue(fmt::format("{} | [{}] {}", now, NameOf(type), logString));
}

std::vector<std::string> kvatUtilLogger::GetLogList() {
    std::vector<std::string> list;
    lines_.ForEach([&](const std::string& line) { list.push_back(fmt::format("{:4} | {}", list.size(), line)); });
    if (lines_.CheckWarnEnumerator()) {
        list.emplace_back("ログ出力中にログ書き込みがありました。");
    }
    return list;
}

void kvatUtilLogger::WriteFile(const std::string& filepath) {
    std::ofstream file;
    file.exceptions(std::ios::failbit | std::ios::badbit);
    file.open(filepath);
    for (const std::string& line : GetLogList()) {
        file << line << '\n';
    }
    file.close();
}
