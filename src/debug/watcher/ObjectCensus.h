#pragma once
#include <string>
#include <utility>
#include <vector>

class Object;
class Texture;

// All objects of the running client by class: scene objects, and the textures and meshes they use.
namespace ObjectCensus {
std::vector<const Object*> AllObjects();

using Counts = std::vector<std::pair<std::string, int>>;  // in order of first appearance
Counts Count();

std::string Describe(const Object& object);    // one line
std::string FormatOf(const Texture& texture);  // "unknown" for render targets
}  // namespace ObjectCensus
