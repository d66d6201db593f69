/*
 * Lists the scene's objects, textures and meshes, counts them by class and describes them as text.
 * AllObjects walks the tree below the world's root and then appends the loaded textures and
 * meshes; Count groups that list. The pointers don't own anything, so a list may be used only
 * while its objects live.
 */
#include "debug/watcher/ObjectCensus.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/draw/LoadedObjects.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/World.h"

namespace ObjectCensus {
// Goes depth first: the object itself, its components, then the whole subtree of each child. The
// recursion is as deep as the scene tree.
static void AddBelow(const GameObject& object, std::vector<const Object*>& all) {
  all.push_back(&object);
  for (const auto& component : object.Components()) all.push_back(&*component);
  for (const auto& child : object.Children()) AddBelow(*child, all);
}
std::vector<const Object*> AllObjects() {
  std::vector<const Object*> all;
  AddBelow(*World::Now().Root(), all);
  all.insert(all.end(), AllTextures().begin(), AllTextures().end());
  all.insert(all.end(), AllMeshes().begin(), AllMeshes().end());
  return all;
}

Counts Count() {
  Counts counts;
  // Maps a class name to its index in counts, which keeps the order of first appearance without a
  // search for each object. The keys only view the names that ClassName returns by reference, so
  // those must outlast the loop.
  std::unordered_map<std::string_view, std::size_t> places;
  for (const Object* object : AllObjects()) {
    const std::string& name = ClassName(*object);
    // An existing entry is left as it is. For the classes Label, Mesh, Label the places are 0, 1
    // and 0 again, which gives Label 2 and Mesh 1.
    const auto [place, isNew] = places.try_emplace(name, counts.size());
    if (isNew) counts.emplace_back(name, 0);
    ++counts[place->second].second;
  }
  return counts;
}

static std::string ChannelsOf(const MeshData& data) {
  std::vector<std::string> channels;
  if (!data.colors.empty()) channels.emplace_back("colors");
  if (!data.normals.empty()) channels.emplace_back("normals");
  if (!data.coordinates.empty()) channels.emplace_back("uv");
  return Join(channels, ",");
}

std::string Describe(const Object& object) {
  const std::string& type = ClassName(object);
  if (const auto* texture = dynamic_cast<const Texture*>(&object)) {
    return Format("{0}: {1} [{2} x {3}, {4}]",
                  {type, texture->name, texture->Width(), texture->Height(), FormatOf(*texture)});
  }
  if (const auto* mesh = dynamic_cast<const Mesh*>(&object)) {
    const MeshData& data = mesh->Data();
    // The value shown as "t" is the number of indices over all parts: parts with 6 and 12 indices
    // give 18.
    std::size_t corners = 0;
    for (const auto& part : data.parts) corners += part.indices.size();
    return Format("{0}:  v={1} t={2} p=({3})", {type, data.positions.size(), corners, ChannelsOf(data)});
  }
  const auto* component = dynamic_cast<const Component*>(&object);
  // A component has the name of its game object. Objects that are neither component nor game
  // object get an empty name here.
  const auto* named = component ? component->gameObject : dynamic_cast<const GameObject*>(&object);
  return Format("{0}: {1}", {type, named ? named->name : ""});
}

std::string FormatOf(const Texture& texture) {
  return dynamic_cast<const RenderTarget*>(&texture) ? "unknown" : "RGBA32";
}
}  // namespace ObjectCensus
