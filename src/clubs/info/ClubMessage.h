#pragma once
#include <string>

// Removes the HTML tags that a message from the community site may contain.
std::string FormatClubMessage(std::string message);
