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

// Reads the whole stream, because the checksum that validates its beginning is at the end.
static std::string InflateBeginning(std::string_view data, std::size_t most) {
  z_stream stream{};
  if (inflateInit(&stream) != Z_OK) throw std::bad_alloc();
  const std::unique_ptr<z_stream, decltype(&inflateEnd)> ending(&stream, &inflateEnd);
  std::string bytes(most, '\0'), rest(1 << 16, '\0');
  const std::size_t patience = 2 * most + 16 * rest.size();
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(data.data()));
  stream.avail_in = uInt(data.size());
  stream.next_out = reinterpret_cast<Bytef*>(bytes.data());
  stream.avail_out = uInt(most);
  int result = inflate(&stream, Z_NO_FLUSH);
  while (result == Z_OK && stream.avail_out == 0 && stream.total_out < patience) {
    stream.next_out = reinterpret_cast<Bytef*>(rest.data());
    stream.avail_out = uInt(rest.size());
    result = inflate(&stream, Z_NO_FLUSH);
  }
  if (result != Z_STREAM_END) throw InflateException("damaged, cut or far too long compressed data");
  bytes.resize(std::min<std::size_t>(most, stream.total_out));
  return bytes;
}

std::string InflateUpTo(std::string_view data, std::size_t most) {
  if (most == 0) return {};
  try {
    return Inflate(data, most);
  } catch (const InflateException&) {
    return InflateBeginning(data, most);  // the faster library can't stop after `most` bytes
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
