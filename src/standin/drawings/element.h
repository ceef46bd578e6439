#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace standin {

// An element of a drawing's file, as it is written.
struct Element {
    std::string tag;
    std::vector<std::pair<std::string, std::string>> attributes;
    std::string text;
    std::vector<std::unique_ptr<Element>> children;
    const Element* parent = nullptr;
    const std::string* file = nullptr;
    int line = 0;

    bool Has(std::string_view attribute) const;
    std::string_view operator[](std::string_view attribute) const;  // empty when it hasn't got it

    std::vector<std::string_view> Ids() const;
    bool IsAsset() const;  // a sprite or template of the catalogue, by its id
    bool IsHidden() const { return (*this)["hidden"] == "yes"; }
    bool IsInDefs() const;
    const Element& Root() const;
    std::vector<const Element*> Tree() const;  // itself and all below, in the file's order

    std::string Where() const;  // "post.svg:12: lid", with the nearest id
};

// Its text begins with the place of the mistake.
struct DrawingError : std::runtime_error {
    using std::runtime_error::runtime_error;
    DrawingError(const Element& element, const std::string& what) : runtime_error(element.Where() + ": " + what) {}
};

// `file` must outlive the elements. Throws for what is no well-formed XML.
std::unique_ptr<Element> ParseElements(std::string_view text, const std::string& file);

std::vector<std::string_view> SplitAtBlanks(std::string_view text);
bool IsAssetName(std::string_view name);  // "spr0302...", "prf_10_00_..."

}  // namespace standin
