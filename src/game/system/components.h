#pragma once

// The system's components that stand in scenes and templates, by name.
void RegisterSystemComponents();
