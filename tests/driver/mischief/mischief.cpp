#include "tests/driver/mischief/mischief.h"

#include <cstdio>

#include "game/field/fld_stg_map_control.h"
#include "tests/driver/driver.h"
#include "tests/driver/mischief/aside.h"
#include "tests/driver/mischief/damage.h"
#include "tests/driver/mischief/monkey.h"
#include "tests/driver/stage/player.h"

namespace driver {

namespace {

constexpr int kInputsOnADamagedRecord = 30;
constexpr int kStepsOfALongWalk = 300;

std::uint64_t SeedHere(const Driver& driver, const std::optional<std::uint64_t>& option) {
    return 1'000'003 * option.value_or(1) + driver.steps();
}

// Whatever the record says, the stage starts, bears a few touches, and is left by the Home button.
void ResumeDamaged(Driver& driver, eStageID stage, std::uint64_t seed) {
    std::printf("        damaged:%s\n", DamageRecord(stage, seed).c_str());
    driver.Restart(stage);
    driver.Obey("until page = \"Stage Update\" within 900");
    // Her last walk may end in something new.
    for (int inputs = kInputsOnADamagedRecord; LetMonkeyPlay(driver, ++seed, inputs) > 0; inputs = 0) {
        driver.Step(kStepsOfALongWalk);
    }
    if (Player(driver).Wait() == Control::Field) {
        Player(driver).GoHome();
    }
}

}  // namespace

void Monkey(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "monkey");
    DoAside(driver, "the monkey", [&driver] {
        const Options& options = driver.options();
        const int made = LetMonkeyPlay(driver, SeedHere(driver, options.monkey_seed), options.monkey_inputs);
        std::printf("        the monkey has made %d inputs\n", made);
    });
}

void Damage(Driver& driver, const Arguments& arguments) {
    Expect(arguments, 0, "damage");
    Player(driver).WaitFor(Control::Field);
    const eStageID stage = FldStgMapControl::MyInstance()->GetStageID();
    for (int round = 0; round < driver.options().damage_rounds; ++round) {
        DoAside(driver, "a damaged record", [&] {
            Player(driver).GoHome();
            ResumeDamaged(driver, stage, SeedHere(driver, driver.options().damage_seed) + round);
        });
    }
}

}  // namespace driver
