#include "engine/draw/ShaderSource.h"

#include <sstream>

#include "engine/files/Resources.h"
#include "engine/object/Log.h"

// `Point`, `Tinted` and `_Color` come from `surfaceTools`.
static constexpr const char* plain =
    "vec4 Surface(Point point) { return Tinted(MainTexture(point.at), point.color * _Color); }\n";

// Reads a setting for drawing with a material, such as "#pragma blend alpha".
static void ReadSetting(std::istream& line, ShaderSource& source, std::string_view shader) {
  std::string what, how;
  line >> what;
  if (what == "queue") {
    line >> source.queue;
  } else if (what == "moves") {
    source.moves = true;
    // The number is optional; without it the reach stays infinite.
    if (float reach = 0; line >> reach) source.reach = reach;
  } else if (what == "turns") {
    // Turning is a kind of moving, but with a reach of 0, since vertices keep their distance from
    // the centre.
    source.moves = source.turns = true;
    source.reach = 0;
  } else if (what == "soft") {
    source.isSoft = true;
  } else if (what == "changes") {
    source.usesTime = true;
  } else if (what == "value") {
    ShaderSource::Value value{{}, Vector4(0)};
    line >> value.name;
    // Stops at the first part that isn't a number and leaves the rest at 0: "value _Width 3" gives
    // (3, 0, 0, 0).
    for (int i = 0; i < 4 && line >> value.value[i];) ++i;
    line.clear();
    source.values.push_back(value);
  } else {
    line >> how;
    if (what == "blend" && how == "alpha") {
      source.blend = ShaderSource::Blend::Alpha;
    } else if (what == "blend" && how == "add") {
      source.blend = ShaderSource::Blend::Add;
    } else if (what == "depth" && how == "read") {
      source.writesDepth = false;
    } else if (what == "depth" && how == "write") {
      source.testsDepth = false;
    } else if (what == "depth" && how == "none") {
      source.testsDepth = source.writesDepth = false;
    } else if (what == "color" && how == "none") {
      source.writesColor = false;
    } else if (what == "scenery" && how == "ignore") {
      source.hidesBehindScenery = false;
    } else if (what == "sides" && how == "both") {
      source.showsBothSides = true;
    } else if (what == "shadows" && how == "only") {
      source.showsOnlyShadows = true;
    } else {
      Log(LogLevel::Warning, "The shader \"" + std::string(shader) + "\" asks for \"" + what + " " + how + "\".");
    }
  }
}

const ShaderSource& ShaderSource::Plain() {
  static const ShaderSource source{.text = plain};
  return source;
}

const ShaderSource* ShaderSource::Find(std::string_view name) {
  // Elements of a map stay where they are when others are added, so the returned pointers remain
  // valid.
  static std::map<std::string, std::optional<ShaderSource>, std::less<>> sources;
  if (name.empty()) return &Plain();
  auto known = sources.find(name);
  if (known == sources.end()) {
    // Entered before the file is looked for, so that a missing one is remembered as empty and not
    // searched for again.
    known = sources.emplace(name, std::nullopt).first;
    if (const auto text = Resources::FindBytes("Shaders/" + std::string(name), Resources::Kind::Any)) {
      known->second.emplace();
      std::istringstream lines(*text);
      for (std::string line; std::getline(lines, line);) {
        if (line.starts_with("#pragma ")) {
          std::istringstream setting(line.substr(8));
          ReadSetting(setting, *known->second, name);
          // The setting leaves an empty line behind, so the lines after it keep their numbers
          // within the text.
          line.clear();
        }
        known->second->text += line + '\n';
      }
    }
  }
  return known->second ? &*known->second : nullptr;
}
