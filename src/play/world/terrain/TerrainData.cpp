/*
 * Turns stored pixel codes into heights in feet. Both loaders derive an offset and a scale from
 * the layer and keep the raw codes; `Sample` converts one code at a time when a height is asked
 * for. Terrain codes arrive as one compressed byte per pixel, green codes as 16 bits taken from
 * the colours of a picture.
 */
#include "play/world/terrain/TerrainData.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "engine/data/Zlib.h"
#include "engine/draw/Picture.h"

static float CodeOffset(const HoleDef::LayerDef& layer) { return layer.excludeZero ? -1 : 0; }
// Makes the highest code stand for the full height of the layer. With 127 feet, codes up to 255
// and `excludeZero`, a step is 127 / 254 = 0.5 feet, so code 1 is height 0 and code 255 is 127
// feet.
static float FeetPerCode(const HoleDef::LayerDef& layer, float highestCode) {
  return layer.heightInFeet / (highestCode + CodeOffset(layer));
}

// The file stores each byte as the difference to the previous one in its row.
static void AddUpRows(std::string& codes, std::size_t width) {
  // The loop ends only when `row` meets `end` exactly, so the size must be a multiple of the
  // width.
  for (char *row = codes.data(), *end = row + codes.size(); row != end; row += width) {
    // The sums wrap at 256: stored bytes 250 and 10 become 250 and 4.
    for (std::size_t x = 1; x < width; ++x) row[x] = char(row[x] + row[x - 1]);
  }
}

TerrainData TerrainData::Load(const HoleDef::LayerDef& layer, std::string_view file) {
  constexpr std::size_t headerSize = 4;
  if (file.size() < headerSize) throw TerrainDataException("incomplete header");
  // The low byte comes first: the bytes 0 and 2 make 512.
  const auto numberAt = [file](std::size_t at) { return std::uint8_t(file[at]) | std::uint8_t(file[at + 1]) << 8; };

  TerrainData data;
  data.width = numberAt(0);
  data.height = numberAt(2);
  data.offset = CodeOffset(layer);
  data.scale = FeetPerCode(layer, 255);
  const std::size_t size = std::size_t(data.width) * std::size_t(data.height);
  // Checked before inflating, so that the header can't demand more memory than this.
  if (size > maxTerrainBytes) throw TerrainDataException("terrain data is too large");
  try {
    data.codes = InflateUpTo(file.substr(headerSize), size);
  } catch (const InflateException&) {
    std::throw_with_nested(TerrainDataException("error decompressing data"));
  }
  // Should fewer bytes come out, the missing ones become 0. Rows that are missing entirely then
  // read as no data.
  data.codes.resize(size);
  AddUpRows(data.codes, std::size_t(data.width));
  return data;
}

float TerrainData::Sample(float px, float py) const {
  // The comparisons are false for NaN. Values between -1 and 0 belong to the first pixel.
  const bool isInside = px > -1 && py > -1 && px < float(width) && py < float(height);
  // `DisposeTerrainData` keeps the width and height, so the bounds alone wouldn't prevent reading
  // the emptied codes.
  if (!isInside || codes.empty()) return noTerrainData;
  const auto code = std::uint8_t(codes[std::size_t(int(px) + int(py) * width)]);
  return code == 0 ? noTerrainData : (float(code) + offset) * scale;
}

GreenTerrainData GreenTerrainData::Load(const HoleDef::LayerDef& layer, const Picture& image) {
  GreenTerrainData data;
  data.width = image.Width();
  data.height = image.Height();
  // A mismatch is only logged. The picture's own size is used from here on, which keeps the
  // indexes within `codes`.
  if (data.width != layer.greenWidth || data.height != layer.greenHeight) {
    DebugUtils::LogWarning(Format("Green terrain data (w={0} h={1}) does not match layer definition (w={2} h={3})",
                                  {data.width, data.height, layer.greenWidth, layer.greenHeight}));
  }
  data.origin = Vector2(layer.greenXPos, layer.greenYPos);
  data.offset = CodeOffset(layer);
  data.scale = FeetPerCode(layer, 65535);
  data.codes.resize(std::size_t(data.width) * std::size_t(data.height));
  // A pixel's green is the high byte of its code, and its blue the low one.
  std::transform(image.Data(), image.Data() + data.codes.size(), data.codes.begin(),
                 [](std::uint32_t pixel) { return std::uint16_t((pixel & 0xff00) | (pixel >> 16 & 0xff)); });
  return data;
}

float GreenTerrainData::Sample(float px, float py) const {
  // With the origin at (100, 40) and a width of 50, the pixel (102.7, 41.2) reads column 2 of row
  // 1, index 52.
  const float x = px - origin.x, y = py - origin.y;
  const bool isInside = x >= 0 && y >= 0 && x < float(width) && y < float(height);
  if (!isInside) return noTerrainData;
  const std::uint16_t code = codes[std::size_t(int(x) + int(y) * width)];
  return code == 0 ? noTerrainData : (float(code) + offset) * scale;
}
