#pragma once
#include <string_view>

#include "engine/draw/Picture.h"

// The file that tells how far away each pixel of a view is: a zlib stream of its width, its height and its pixels.
namespace DepthBuffer {
inline constexpr int maxSide = 4096;

// Safe on a worker thread. Throws a std::runtime_error if the file is damaged, too short or too large.
Picture Decode(std::string_view file);
}  // namespace DepthBuffer
