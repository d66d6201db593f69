#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/object/Object.h"

class Texture;

// Lists loaded objects, and reports what has changed since the last call.
class ObjectWatch {
 public:
  void SaveObjectCounts();
  void DumpObjectCounts() const;  // with the difference to the saved counts
  void CompareTextures();

  static void DumpCurrentTextures();
  static void DumpObjects(const std::string& typeName);

 private:
  struct TextureInfo {
    Weak<Texture> texture;
    std::string name;
    int width = 0, height = 0;
  };
  std::map<std::string, int> savedObjectTypeCounts;
  std::vector<TextureInfo> savedTextures;
};
