#pragma once
#include <string>
#include <utility>
#include <vector>

class Object;
class Texture;

// Every object of the running client, by its class: what stands in the scenes, and the pictures and meshes it shows.
namespace ObjectCensus {
std::vector<const Object*> AllObjects();

using Counts = std::vector<std::pair<std::string, int>>;  // in the order in which the classes were first met
Counts Count();

std::string Describe(const Object& object);    // one line
std::string FormatOf(const Texture& texture);  // "unknown" for one that the card draws
}  // namespace ObjectCensus
