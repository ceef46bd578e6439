/*
 * Reads XML text into a tree of Elements through expat's callbacks and answers questions about the
 * tree. ParseElements runs the parser over the whole text, while Reader keeps a stack of the
 * elements still open, so that each new one is hung below the innermost. Parents own their
 * children, and the way up is by plain pointers. The string views handed out point into the
 * elements' attributes and last no longer than these.
 */
#include "standin/drawings/element.h"

#include <expat.h>
#include <fmt/format.h>

#include <algorithm>

namespace standin {

namespace {

struct Reader {
    XML_Parser parser;
    const std::string* file;
    Element document = {};
    // Starts with the document, a nameless holder for the root. It points into the Reader itself,
    // which therefore must not be copied or moved.
    std::vector<Element*> open = {&document};

    static void Begin(void* self, const char* tag, const char** attributes) {
        auto& reader = *static_cast<Reader*>(self);
        Element* parent = reader.open.back();
        // Each element has its own allocation, so pointers to it hold while its parent's list of
        // children grows.
        Element& element = *parent->children.emplace_back(std::make_unique<Element>());
        element.tag = tag;
        // The root gets no parent, as the document is gone once ParseElements returns.
        element.parent = parent != &reader.document ? parent : nullptr;
        element.file = reader.file;
        element.line = static_cast<int>(XML_GetCurrentLineNumber(reader.parser));
        // expat passes names and values by turns, with a null after the last pair.
        for (; *attributes != nullptr; attributes += 2) {
            element.attributes.emplace_back(attributes[0], attributes[1]);
        }
        reader.open.push_back(&element);
    }

    static void End(void* self, const char*) { static_cast<Reader*>(self)->open.pop_back(); }

    static void Text(void* self, const char* text, int length) {
        Element& element = *static_cast<Reader*>(self)->open.back();
        if (element.tag == "text" || element.tag == "emoji") {
            // Appended, since expat may deliver one text in several pieces.
            element.text.append(text, static_cast<std::size_t>(length));
        }
    }
};

void Collect(const Element& element, std::vector<const Element*>& all) {
    // The parent comes before its children, which gives the order of their opening tags.
    all.push_back(&element);
    for (const auto& child : element.children) {
        Collect(*child, all);
    }
}

}  // namespace

bool Element::Has(std::string_view attribute) const {
    return std::ranges::any_of(attributes, [attribute](const auto& entry) { return entry.first == attribute; });
}

std::string_view Element::operator[](std::string_view attribute) const {
    for (const auto& [name, value] : attributes) {
        if (name == attribute) {
            return value;
        }
    }
    return {};
}

std::vector<std::string_view> Element::Ids() const {
    return SplitAtBlanks((*this)["id"]);
}

bool Element::IsAsset() const {
    return std::ranges::any_of(Ids(), IsAssetName);
}

bool Element::IsInDefs() const {
    // A defs element doesn't count as inside itself, only what is below it.
    return parent != nullptr && (parent->tag == "defs" || parent->IsInDefs());
}

const Element& Element::Root() const {
    return parent != nullptr ? parent->Root() : *this;
}

std::vector<const Element*> Element::Tree() const {
    std::vector<const Element*> all;
    Collect(*this, all);
    return all;
}

std::string Element::Where() const {
    // The id may come from an element further up, but the line is that of this element. Without
    // any id on the way up, its own tag stands in the message.
    const Element* named = this;
    while (!named->Has("id") && named->parent != nullptr) {
        named = named->parent;
    }
    return fmt::format("{}:{}: {}", *file, line, named->Has("id") ? (*named)["id"] : tag);
}

std::unique_ptr<Element> ParseElements(std::string_view text, const std::string& file) {
    const std::unique_ptr<XML_ParserStruct, decltype(&XML_ParserFree)> parser(XML_ParserCreate(nullptr),
                                                                              &XML_ParserFree);
    Reader reader{parser.get(), &file};
    XML_SetUserData(parser.get(), &reader);
    XML_SetElementHandler(parser.get(), Reader::Begin, Reader::End);
    XML_SetCharacterDataHandler(parser.get(), Reader::Text);
    // The text is given as the last piece too, so empty text or an unclosed element is an error.
    // After success there is exactly one root.
    if (XML_Parse(parser.get(), text.data(), static_cast<int>(text.size()), XML_TRUE) != XML_STATUS_OK) {
        throw DrawingError(fmt::format("{}:{}: {}", file, XML_GetCurrentLineNumber(parser.get()),
                                       XML_ErrorString(XML_GetErrorCode(parser.get()))));
    }
    return std::move(reader.document.children.front());
}

std::vector<std::string_view> SplitAtBlanks(std::string_view text) {
    constexpr std::string_view kBlanks = " \t\r\n";
    std::vector<std::string_view> words;
    for (std::size_t at = text.find_first_not_of(kBlanks); at != text.npos;) {
        // At the last word this is npos: substr then stops at the end of the text, and the next
        // search finds nothing and ends the loop.
        const std::size_t end = text.find_first_of(kBlanks, at);
        words.push_back(text.substr(at, end - at));
        at = text.find_first_not_of(kBlanks, end);
    }
    return words;
}

bool IsAssetName(std::string_view name) {
    // Underscores after the first three letters are skipped, then a digit must follow: "spr_03"
    // passes, "sprite" doesn't. A shorter name gives npos.
    const std::size_t number = name.find_first_not_of('_', 3);
    return (name.starts_with("spr") || name.starts_with("prf")) && number != name.npos && name[number] >= '0' &&
           name[number] <= '9';
}

}  // namespace standin
