#include <iostream>

#include "tests/driver/driver.h"

// Plays the scripts that are named. Stops at the first line that fails.
int main(int count, char** words) try {
    for (int i = 1; i < count; ++i) {
        driver::Driver driver;
        driver.Play(words[i]);
        std::cout << words[i] << ": played in " << driver.steps() << " steps\n";
    }
    return 0;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
