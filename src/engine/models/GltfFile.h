#pragma once
#include <stdexcept>
#include <string_view>
#include <tiny_gltf.h>
#include <vector>

struct DamagedModel : std::runtime_error {
  using runtime_error::runtime_error;
};

// A parsed .glb file whose data is read with checks. Any fault throws `DamagedModel`.
class GltfFile {
 public:
  explicit GltfFile(std::string_view bytes);

  const tinygltf::Model* operator->() const { return &model; }

  template <class T>
  static const T& At(const std::vector<T>& all, int index) {
    Expect(index >= 0 && std::size_t(index) < all.size(), "a number stands for something that isn't there");
    return all[std::size_t(index)];
  }
  static void Expect(bool holds, const char* fault) {
    if (!holds) throw DamagedModel(fault);
  }

  int WidthOf(int accessor) const;  // numbers per element
  // All numbers of an accessor with elements of this width. They are finite; whole ones are exact up to 2^24.
  std::vector<float> Numbers(int accessor, int width);
  std::string_view Bytes(int bufferView);

  // Counts data against a limit for the whole file, because a small file can refer to the same data again and again.
  void Spend(std::size_t amount);

 private:
  std::string_view View(int bufferView) const;

  tinygltf::Model model;
  std::size_t allowance = 16'000'000;
};
