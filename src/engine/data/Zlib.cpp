#include "engine/data/Zlib.h"

#include <algorithm>
#include <zlib.h>

static Bytef* Raw(std::string_view bytes) { return reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data())); }

std::string Inflate(std::string_view data, std::size_t most) {
  z_stream stream{};
  stream.next_in = Raw(data);
  stream.avail_in = uInt(data.size());
  if (inflateInit(&stream) != Z_OK) throw InflateException("no memory to inflate");
  std::string bytes;
  int state = Z_OK;
  while (state == Z_OK && bytes.size() < most) {
    const std::size_t done = bytes.size();
    bytes.resize(std::min(most, std::max<std::size_t>(2 * done, 4 * data.size() + 64)));
    stream.next_out = Raw(bytes) + done;
    stream.avail_out = uInt(bytes.size() - done);
    state = inflate(&stream, Z_NO_FLUSH);
    bytes.resize(stream.total_out);
  }
  if (state == Z_OK) {  // full: only the checksum may follow
    Bytef spare;
    stream.next_out = &spare;
    stream.avail_out = 1;
    state = inflate(&stream, Z_FINISH);
  }
  inflateEnd(&stream);
  if (state == Z_STREAM_END && stream.total_out <= most) return bytes;
  throw InflateException(stream.total_out > most ? "inflates to more than " + std::to_string(most) + " bytes"
                                                 : "damaged or cut compressed data");
}

std::string Deflate(std::string_view bytes) {
  std::string data(compressBound(uLong(bytes.size())), '\0');
  uLongf size = uLongf(data.size());
  if (compress(Raw(data), &size, Raw(bytes), uLong(bytes.size())) != Z_OK) throw std::bad_alloc();
  data.resize(size);
  return data;
}
