#include "engine/data/Zlib.h"

#include <algorithm>
#include <libdeflate.h>
#include <memory>
#include <new>
#include <zlib.h>

std::string Inflate(std::string_view data, std::size_t most) {
  const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> decompressor(
      libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
  if (!decompressor) throw std::bad_alloc();
  std::string bytes;
  for (std::size_t room = std::min(most, 8 * data.size() + 64);; room = std::min(most, 4 * room)) {
    bytes.resize(room);
    std::size_t size = 0;
    switch (libdeflate_zlib_decompress(decompressor.get(), data.data(), data.size(), bytes.data(), room, &size)) {
      case LIBDEFLATE_SUCCESS: bytes.resize(size); return bytes;
      case LIBDEFLATE_INSUFFICIENT_SPACE:
        if (room == most) throw InflateException("inflates to more than " + std::to_string(most) + " bytes");
        continue;
      default: throw InflateException("damaged or cut compressed data");
    }
  }
}

std::string InflateUpTo(std::string_view data, std::size_t most) {
  if (most == 0) return {};
  try {
    return Inflate(data, most);
  } catch (const InflateException&) {
    // The quick way can't stop in the middle of a stream, which is all that may be wrong with this one.
    std::string bytes(most, '\0');
    uLongf size = most;
    const int result = uncompress(reinterpret_cast<Bytef*>(bytes.data()), &size,
                                  reinterpret_cast<const Bytef*>(data.data()), data.size());
    if (result != Z_BUF_ERROR || size < most) throw;
    return bytes;
  }
}

std::string Deflate(std::string_view bytes) {
  const std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)> compressor(
      libdeflate_alloc_compressor(6), libdeflate_free_compressor);
  if (!compressor) throw std::bad_alloc();
  std::string data(libdeflate_zlib_compress_bound(compressor.get(), bytes.size()), '\0');
  data.resize(libdeflate_zlib_compress(compressor.get(), bytes.data(), bytes.size(), data.data(), data.size()));
  return data;
}
