#pragma once
#include <string_view>

struct PictureSize {
  int width = 0, height = 0;
};
// What a PNG or JPEG file says about itself, without decoding it. None for what `Picture::Decode` doesn't take.
PictureSize ReadPictureSize(std::string_view file);
