#include <cstdlib>
#include <stdexcept>

#include "engine/data/Zlib.h"
#include "play/world/camera/depth/DepthBuffer.h"

// A depth file is either rejected or has four bytes for every pixel.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const std::string_view bytes(data, size);
  try {
    DepthBuffer::Decode(bytes);
  } catch (const std::runtime_error&) {
  }
  try {  // Random input rarely has a valid checksum, so it is also tried as the content of a valid stream.
    const Picture picture = DepthBuffer::Decode(Deflate(bytes));
    if (picture.IsEmpty() || 8 + std::size_t(picture.Width()) * std::size_t(picture.Height()) * 4 > size) std::abort();
  } catch (const std::runtime_error&) {
  }
  return 0;
}
