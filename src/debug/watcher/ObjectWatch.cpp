/*
 * Writes lists of loaded objects to the debug log and compares them with remembered states. There
 * are two separate baselines: the type counts change only in SaveObjectCounts, while each call of
 * CompareTextures replaces the texture list with the current one. The other dumps read the present
 * state and keep nothing.
 */
#include "debug/watcher/ObjectWatch.h"

#include <set>

#include "core/logging/DebugUtils.h"
#include "debug/watcher/ObjectCensus.h"
#include "engine/data/Format.h"
#include "engine/draw/LoadedObjects.h"
#include "engine/draw/Texture.h"

void ObjectWatch::SaveObjectCounts() {
  const auto counts = ObjectCensus::Count();
  // Replaces the whole map, so types from an earlier save don't linger.
  savedObjectTypeCounts = {counts.begin(), counts.end()};
  DebugUtils::Log("Saved object type counts.");
}
void ObjectWatch::DumpObjectCounts() const {
  std::string text = "Object counts:\n";
  for (const auto& [type, count] : ObjectCensus::Count()) {
    const auto saved = savedObjectTypeCounts.find(type);
    // A type that wasn't in the saved counts starts from 0. With 5 saved and 8 present the line
    // ends in "8 [3]"; before the first save, the difference equals the count.
    const int before = saved == savedObjectTypeCounts.end() ? 0 : saved->second;
    text += Format(" {0}: {1} [{2}]\n", {type, count, count - before});
  }
  DebugUtils::Log(text);
}

void ObjectWatch::DumpCurrentTextures() {
  std::string text = "Current textures:\n";
  for (const Texture* texture : AllTextures()) {
    text += Format("{0} [{1} x {2}, {3}]\n",
                   {texture->name, texture->Width(), texture->Height(), ObjectCensus::FormatOf(*texture)});
  }
  DebugUtils::Log(text);
}

void ObjectWatch::CompareTextures() {
  std::string destroyed, created;
  std::set<const Texture*> known;
  const auto describe = [](const TextureInfo& info) {
    return Format("{0} [{1} x {2}]\n", {info.name, info.width, info.height});
  };
  for (const TextureInfo& before : savedTextures) {
    // The weak reference is null once the texture is destroyed. Its name and size are stored
    // beside it so that it can still be described then.
    const Texture* texture = before.texture;
    if (texture) {
      known.insert(texture);
    } else {
      destroyed += describe(before);
    }
  }
  // The old list may be cleared only now that the survivors are in the known set. The loop below
  // fills it again as the baseline for the next call. On the first call nothing is known, so all
  // loaded textures are reported as created.
  savedTextures.clear();
  for (Texture* texture : AllTextures()) {
    savedTextures.push_back({texture, texture->name, texture->Width(), texture->Height()});
    if (!known.contains(texture)) created += describe(savedTextures.back());
  }
  if (!destroyed.empty()) DebugUtils::Log("Destroyed textures:\n" + destroyed);
  if (!created.empty()) DebugUtils::Log("Created textures:\n" + created);
  if (destroyed.empty() && created.empty()) DebugUtils::Log("No textures created or destroyed.");
}

// Includes objects of derived classes.
void ObjectWatch::DumpObjects(const std::string& typeName) {
  std::string text;
  for (const Object* object : ObjectCensus::AllObjects()) {
    const auto& names = ClassNames(*object);
    // An empty type name matches all objects. Otherwise the exact name, including case, must be
    // among the object's class names.
    const bool isOfType = typeName.empty() || std::ranges::find(names, typeName) != names.end();
    if (isOfType) text += ObjectCensus::Describe(*object) + "\n";
  }
  if (text.empty()) return DebugUtils::LogError("Unable to find type: " + typeName);
  DebugUtils::Log("Begin object dump\n" + text + "End object dump\n");
}
