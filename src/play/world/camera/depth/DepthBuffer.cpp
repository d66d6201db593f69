/*
 * Unpacks a depth file into a picture, checking the size in its header before memory is set aside
 * for the pixels.
 */
#include "play/world/camera/depth/DepthBuffer.h"

#include <cstring>

#include "engine/data/ByteReader.h"
#include "engine/data/Zlib.h"

Picture DepthBuffer::Decode(std::string_view file) {
  constexpr std::size_t headerSize = 8, pixelSize = 4;
  // The limit, 67,108,872 bytes, is exactly the header and the largest picture.
  const std::string bytes = Inflate(file, headerSize + pixelSize * maxSide * maxSide);

  ByteReader reader(bytes);
  const auto width = reader.ReadBe<std::int32_t>();
  const auto height = reader.ReadBe<std::int32_t>();
  if (width < 1 || height < 1 || width > maxSide || height > maxSide) {
    throw std::runtime_error("a depth file can't be " + std::to_string(width) + " x " + std::to_string(height));
  }
  const std::size_t count = std::size_t(width) * std::size_t(height);
  const std::string_view pixels = reader.Take(count * pixelSize);

  // The file has alpha before red, green and blue; a picture has it after them.
  Picture picture(width, height);
  std::uint32_t* const to = picture.Data();
  std::memcpy(to, pixels.data(), pixels.size());
  // On a little-endian machine the alpha byte is loaded lowest, and this rotation by eight bits
  // makes it the highest.
  for (std::size_t i = 0; i < count; ++i) to[i] = to[i] >> 8 | to[i] << 24;
  return picture;
}
