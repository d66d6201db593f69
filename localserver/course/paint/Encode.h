#pragma once
#include <string>

#include "course/paint/Painter.h"

std::string ToJpeg(const Painting& painting);

// Three bytes a pixel, or four where the picture has opacity.
std::string ToPng(int width, int height, const std::vector<std::uint8_t>& pixels);

// Four bytes a pixel, deflated: a full one, then the feet in front of the camera in 1/1024 as a 24-bit number.
std::string ToDepthFile(const Painting& painting);

// An archive of one file, as clients read their bundles.
std::string ToBundle(const std::string& name, const std::string& file);

// A zlib stream that is made quickly: it only has to cross the loopback.
std::string DeflateQuickly(const std::string& bytes);
