/*
 * Maps a costume to the girl's model through a constant table whose index is the number of the
 * costume id.
 */
#include "game/unlocks/costume_models.h"

#include <iterator>

#include "catalogue/rsrc_template.h"

namespace Costume::CostumeCatalog {

const CostumeModelData& GetCostumeModelData(Game::Common::GameDefine::eCostumeID costume_id) {
    using enum kvatRsrc::RsrcTemplate::eID;
    // The rows have no key, so they must stay in the order of eCostumeID.
    static constexpr CostumeModelData kModels[] = {
        {prf1010chrbht},       {prf1010chrbhtcosptp}, {prf1010chrbhtcoscal}, {prf1010chrbhtcosgtc},
        {prf1010chrbhtcoskmn}, {prf1010chrbhtcosshp}, {prf1010chrbhtcosrkb}, {prf1010chrbhtcoscfo},
        {prf1010chrbhtcositg}, {prf1010chrbhtcosbst}, {prf1010chrbhtcosskm}, {prf1010chrbhtcoshng},
        {prf1010chrbhtcoskbr}, {prf1010chrbhtcosmnt}, {prf1010chrbhtcosaoz}, {prf1010chrbhtcosmkn},
        {prf1010chrbhtcoswtr}, {prf1010chrbhtcosspk}, {prf1010chrbhtcosred}, {prf1010chrbhtcosswe},
        {prf1010chrbhtcosgar}, {prf1010chrbhtcoszri}, {prf1010chrbhtcossai},
    };
    // Stops the build when rows and costumes differ in number, but can't notice two swapped rows.
    static_assert(std::size(kModels) == Game::Common::GameDefine::CostumeMax);
    // A negative id becomes a huge index here, so the one comparison below catches it too.
    const auto index = static_cast<std::size_t>(costume_id);
    return kModels[index < std::size(kModels) ? index : 0];
}

}  // namespace Costume::CostumeCatalog
