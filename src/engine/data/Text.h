#pragma once
#include <string>
#include <string_view>

bool EqualsIgnoringCase(std::string_view a, std::string_view b);
