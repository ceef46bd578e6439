#pragma once

// The dolls in their two houses.
namespace Home::DollHouse::DollHouseController {

// Mother and father move in once the family's house is cleared.
void ForceAchiveOptEvent();

}  // namespace Home::DollHouse::DollHouseController
