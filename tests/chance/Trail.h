#pragma once
#include <string>

// The player's last steps, printed with every failure, also if a sanitizer or an abort ends the test.
namespace Trail {
void Begin(unsigned seed, const std::string& weather = {});
void AddFrame();
int Frame();
void AddPress(const std::string& what);
void AddCrumb(const std::string& what);
void AddScreen(const std::string& names);  // running commands and open panels
std::string Text();
}  // namespace Trail
