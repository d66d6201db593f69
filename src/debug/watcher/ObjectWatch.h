#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/object/Object.h"

class Texture;

// Lists what is loaded, and tells what has changed since the last look.
class ObjectWatch {
 public:
  void SaveObjectCounts();
  void DumpObjectCounts() const;  // beside those that were saved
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
