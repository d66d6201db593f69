#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/Resources.h"

// Objects that belong together: pictures, sounds, texts, materials. A bundle is a plain tar archive (`tar -cf
// fans.bundle front.png back.png`). The first file is the main object. Objects are named after their files without the
// extension, which determines the kind.
class Bundle {
 public:
  static constexpr std::string_view ending = ".bundle";

  static std::optional<Bundle> Open(std::string_view bytes);  // empty if the archive is damaged
  static std::optional<Bundle> FindPackaged(std::string_view path);

  struct Object {
    std::string name, ending, content;
  };
  const std::vector<Object>& Objects() const { return objects; }
  const Object* Main() const { return objects.empty() ? nullptr : &objects.front(); }
  const Object* Find(std::string_view name, Resources::Kind kind = Resources::Kind::Any) const;

 private:
  std::vector<Object> objects;
};
