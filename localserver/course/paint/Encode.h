#pragma once
#include <string>

#include "course/paint/Painter.h"

namespace localserver {

std::string ToJpeg(const Painting& painting);

// Three bytes per pixel, or four with opacity.
std::string ToPng(int width, int height, const std::vector<std::uint8_t>& pixels);

// Four bytes per pixel, deflated: 255, then the distance from the camera in 1/1024 feet as a 24-bit number.
std::string ToDepthFile(const Painting& painting);

// A tar archive of one file, the format of the client's bundles.
std::string ToBundle(const std::string& name, const std::string& file);

// A zlib stream at the fastest level, since it only crosses the loopback.
std::string DeflateQuickly(const std::string& bytes);

}  // namespace localserver
