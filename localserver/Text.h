#pragma once
#include <string>
#include <vector>

std::string LowerCase(std::string text);
std::vector<std::string> Split(const std::string& text, char separator);  // empty pieces are left out
