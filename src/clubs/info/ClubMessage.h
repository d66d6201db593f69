#pragma once
#include <string>

// What members wrote for their club, without the few marks of the community site that it may hold.
std::string FormatClubMessage(std::string message);
