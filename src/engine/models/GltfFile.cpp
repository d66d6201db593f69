#include "engine/models/GltfFile.h"

#include <cmath>
#include <cstring>
#include <limits>

namespace {
constexpr std::size_t largestModelFile = 64 << 20;
constexpr int deepestJson = 32;

template <class T>
T Unaligned(const char* bytes) {
  T value;
  std::memcpy(&value, bytes, sizeof value);
  return value;
}

// Checks the lengths of the chunks, because the library doesn't do it thoroughly. Returns the first chunk, which is
// JSON.
std::string_view CheckChunks(std::string_view file) {
  constexpr std::size_t fileHeader = 12, chunkHeader = 8;
  GltfFile::Expect(file.size() >= fileHeader + chunkHeader && file.starts_with("glTF"), "it is no binary glTF");
  GltfFile::Expect(file.size() <= largestModelFile, "it is too large");
  GltfFile::Expect(Unaligned<std::uint32_t>(file.data() + 8) == file.size(), "it isn't as long as it says");
  std::string_view json;
  for (file.remove_prefix(fileHeader); !file.empty();) {
    GltfFile::Expect(file.size() >= chunkHeader, "a chunk is cut off");
    const std::size_t length = Unaligned<std::uint32_t>(file.data());
    GltfFile::Expect(length <= file.size() - chunkHeader, "a chunk is cut off");
    if (!json.data()) json = file.substr(chunkHeader, length);
    file.remove_prefix(chunkHeader + length);
  }
  return json;
}

// The library reads nested values recursively, so deep ones would overflow the stack.
void CheckNesting(std::string_view json) {
  int depth = 0;
  bool isInText = false;
  for (std::size_t i = 0; i < json.size(); ++i) {
    const char letter = json[i];
    if (letter == '"') {
      isInText = !isInText;
    } else if (isInText) {
      i += letter == '\\';
    } else if (letter == '[' || letter == '{') {
      GltfFile::Expect(++depth <= deepestJson, "its values are nested too deeply");
    } else if (letter == ']' || letter == '}') {
      --depth;
    }
  }
}

// Prevents the library from reading files that a model names. The library accepts only a complete set of file
// functions, and later versions have one more.
template <class Callbacks>
void KeepFromFiles(tinygltf::TinyGLTF& parser) {
  Callbacks none{
      .FileExists = [](const std::string&, void*) { return false; },
      .ExpandFilePath = [](const std::string&, void*) { return std::string(); },
      .ReadWholeFile = [](std::vector<unsigned char>*, std::string*, const std::string&, void*) { return false; },
      .WriteWholeFile = [](std::string*, const std::string&, const std::vector<unsigned char>&,
                           void*) { return false; },
      .user_data = nullptr};
  if constexpr (requires { none.GetFileSizeInBytes; }) {
    none.GetFileSizeInBytes = [](std::size_t*, std::string*, const std::string&, void*) { return false; };
  }
  if constexpr (std::is_void_v<decltype(parser.SetFsCallbacks(none))>) {
    parser.SetFsCallbacks(none);
  } else {
    GltfFile::Expect(parser.SetFsCallbacks(none), "the library would read the files that it names");
  }
}
// Skips images, because the library hasn't checked their bytes against the buffer yet. They are read later.
bool SkipImage(tinygltf::Image*, int, std::string*, std::string*, int, int, const unsigned char*, int, void*) {
  return true;
}

template <class T>
void ReadElements(std::string_view bytes, const tinygltf::Accessor& accessor, std::size_t width, std::size_t stride,
                  std::vector<float>& into) {
  const std::size_t element = width * sizeof(T);
  if (stride == 0) stride = element;
  const bool fits = accessor.byteOffset <= bytes.size() && element <= bytes.size() - accessor.byteOffset &&
                    accessor.count - 1 <= (bytes.size() - accessor.byteOffset - element) / stride;
  GltfFile::Expect(fits, "an accessor reaches beyond its buffer");
  const bool isShare = std::is_integral_v<T> && accessor.normalized;
  for (std::size_t i = 0; i < accessor.count; ++i) {
    const char* first = bytes.data() + accessor.byteOffset + i * stride;
    for (std::size_t k = 0; k < width; ++k) {
      const auto number = float(Unaligned<T>(first + k * sizeof(T)));
      GltfFile::Expect(std::isfinite(number), "a number is none");
      into.push_back(isShare ? std::max(number / float(std::numeric_limits<T>::max()), -1.0f) : number);
    }
  }
}
}  // namespace

GltfFile::GltfFile(std::string_view bytes) {
  CheckNesting(CheckChunks(bytes));
  tinygltf::TinyGLTF parser;
  KeepFromFiles<tinygltf::FsCallbacks>(parser);
  parser.SetImageLoader(SkipImage, nullptr);
  std::string error, warning;
  const auto* first = reinterpret_cast<const unsigned char*>(bytes.data());
  if (!parser.LoadBinaryFromMemory(&model, &error, &warning, first, unsigned(bytes.size()))) {
    throw DamagedModel(error.substr(0, error.find('\n')));
  }
}

void GltfFile::Spend(std::size_t amount) {
  Expect(amount <= allowance, "it holds too much");
  allowance -= amount;
}

std::string_view GltfFile::View(int bufferView) const {
  const tinygltf::BufferView& view = At(model.bufferViews, bufferView);
  const auto& data = At(model.buffers, view.buffer).data;
  Expect(view.byteOffset <= data.size() && view.byteLength <= data.size() - view.byteOffset,
         "a view reaches beyond its buffer");
  return {reinterpret_cast<const char*>(data.data()) + view.byteOffset, view.byteLength};
}
std::string_view GltfFile::Bytes(int bufferView) {
  const std::string_view bytes = View(bufferView);
  Spend(bytes.size() / sizeof(float));
  return bytes;
}

int GltfFile::WidthOf(int accessor) const {
  return tinygltf::GetNumComponentsInType(std::uint32_t(At(model.accessors, accessor).type));
}

std::vector<float> GltfFile::Numbers(int index, int width) {
  const tinygltf::Accessor& accessor = At(model.accessors, index);
  Expect(WidthOf(index) == width && width > 0, "an accessor is of the wrong kind");
  Expect(accessor.count > 0 && accessor.count <= allowance, "an accessor is empty or too long");
  Expect(!accessor.sparse.isSparse, "sparse accessors aren't read");
  Spend(accessor.count * std::size_t(width));

  const std::string_view bytes = View(accessor.bufferView);
  const std::size_t stride = At(model.bufferViews, accessor.bufferView).byteStride;
  std::vector<float> numbers;
  numbers.reserve(accessor.count * std::size_t(width));
  const auto read = [&]<class T>(T) { ReadElements<T>(bytes, accessor, std::size_t(width), stride, numbers); };
  switch (accessor.componentType) {
    case TINYGLTF_COMPONENT_TYPE_BYTE: read(std::int8_t()); break;
    case TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE: read(std::uint8_t()); break;
    case TINYGLTF_COMPONENT_TYPE_SHORT: read(std::int16_t()); break;
    case TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT: read(std::uint16_t()); break;
    case TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT: read(std::uint32_t()); break;
    case TINYGLTF_COMPONENT_TYPE_FLOAT: read(float()); break;
    default: throw DamagedModel("an accessor holds an unknown kind of number");
  }
  return numbers;
}
