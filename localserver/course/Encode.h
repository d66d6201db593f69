#pragma once
#include <string>

#include "course/Painter.h"

std::string ToPng(int width, int height, const std::vector<std::uint8_t>& colors);

// Four bytes a pixel, deflated: a full one, then the feet in front of the camera in 1/1024 as a 24-bit number.
std::string ToDepthFile(const Picture& picture);
