#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/maths.h"
#include "standin/layout/layout.h"

namespace standin {

// Up to three numbers as a plan writes them: right, away, up, or width, depth, height.
struct Numbers {
    float values[3] = {};
    int count = 0;

    // With x to the right, y up and z away; what wasn't written is taken from `others`.
    engine::Vector3 Over(const engine::Vector3& others = {}) const;
    engine::Vector3 AsWritten() const { return {values[0], values[1], values[2]}; }
    bool HasHeight() const { return count == 3; }
};
Numbers NumbersOf(std::string_view text);

// The two colours that a thing hands on to its shapes.
struct Paint {
    engine::Color main = engine::Color::FromBytes(205, 160, 112);
    engine::Color trim = engine::Color::FromBytes(255, 248, 232);
};
engine::Color ColorNamed(std::string_view words, const Paint& paint = {});  // "#FFCC00", "red", "main dark"

// The settings of one line of a plan, and behind them those of its thing of the kit. Throws for what doesn't fit.
class PlanLine {
public:
    explicit PlanLine(const LayoutNode& node, const LayoutNode* kit = nullptr) : node_(node), kit_(kit) {}

    void RefuseOthersThan(std::string_view keys) const;  // with blanks round each

    const LayoutNode& node() const { return node_; }
    PlanLine Own() const { return PlanLine(node_); }

    bool Has(std::string_view key) const { return Find(key) != nullptr; }
    std::string_view Text(std::string_view key, std::string_view otherwise = {}) const;
    bool Says(std::string_view key, std::string_view word) const { return Text(key) == word; }
    bool Flag(std::string_view key, bool otherwise) const;
    float Number(std::string_view key, float otherwise) const;
    Numbers Values(std::string_view key) const { return NumbersOf(Text(key)); }
    float Turn() const;

    // One value counts as a list of one.
    std::vector<std::string_view> List(std::string_view key) const;
    std::string_view InTurn(std::string_view key, std::size_t number) const;  // round and round; empty without any

private:
    const std::string* Find(std::string_view key) const;

    const LayoutNode& node_;
    const LayoutNode* kit_;
};

std::vector<std::string_view> SplitAt(std::string_view text, char separator);  // without blanks round the parts

}  // namespace standin
