#pragma once
#include <string>

// What led to where the player stands. It is told with every failure, also when a sanitizer or an abort ends the test.
namespace Trail {
void Begin(unsigned seed);
void AddFrame();
int Frame();
void AddPress(const std::string& what);
void AddCrumb(const std::string& what);
void AddScreen(const std::string& names);  // of its commands and panels
std::string Text();
}  // namespace Trail
