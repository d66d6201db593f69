#pragma once
#include <string_view>

struct PictureSize {
  int width = 0, height = 0;
};
// Reads the size from the header of a PNG or JPEG file. 0 x 0 if `Picture::Decode` wouldn't accept the file.
PictureSize ReadPictureSize(std::string_view file);
