#pragma once

namespace standin_check {

// Reads every drawing, and finds drawings and layouts that nobody asks for: mostly a name is misspelt. For after all
// assets have been made in this run. Reports errors.
void CheckDataFiles();

}  // namespace standin_check
