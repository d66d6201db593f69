#pragma once
#include <map>
#include <string>

using WebHeaders = std::map<std::string, std::string>;
