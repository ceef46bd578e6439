/*
 * Leads back from an enum type to its catalogue and from an address to its asset, by way of the
 * generated tables.
 */
#include "catalogue/catalogue.h"

#include <algorithm>

#include "catalogue/address_index.h"

namespace kvatRsrc {

const Catalogue* CatalogueOf(const engine::EnumType& type) {
    for (const Catalogue* catalogue : kAllCatalogues) {
        // Compares identity, not content: a copy of a catalogue's ids isn't found.
        if (&catalogue->ids == &type) {
            return catalogue;
        }
    }
    return nullptr;
}

engine::EnumKey FindAsset(std::string_view address) {
    const auto address_of = [](AddressOwner owner) { return kAllCatalogues[owner.catalogue]->GetGuid(owner.id); };
    // The owners hold no addresses, so the search looks each one up as it goes; their order must
    // match.
    const auto found = std::ranges::lower_bound(kAddressOwners, address, {}, address_of);
    if (found == kAddressOwners.end() || address_of(*found) != address) {
        return {};
    }
    return {kAllCatalogues[found->catalogue]->ids, found->id};
}

std::string IdNameOf(std::string_view asset_name) {
    std::string name;
    for (const char c : asset_name) {
        if (c != '_' && c != ' ') {
            name += c == '(' || c == ')' || c == '-' ? '_' : c;
        }
    }
    return name;
}

}  // namespace kvatRsrc
