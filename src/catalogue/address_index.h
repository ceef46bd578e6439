#pragma once

#include <cstdint>
#include <span>

#include "catalogue/catalogue.h"

// What the generated tables hand to catalogue.cpp.

namespace kvatRsrc {

struct AddressOwner {
    std::int16_t catalogue;  // its place in kAllCatalogues
    std::int16_t id;
};

extern const std::span<const Catalogue* const> kAllCatalogues;
extern const std::span<const AddressOwner> kAddressOwners;  // in order of their addresses

}  // namespace kvatRsrc
