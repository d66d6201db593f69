#pragma once
#include <memory>
#include <optional>

#include "engine/files/Resources.h"
#include "engine/ui/templates/TemplateNode.h"

// Reads template files, and replaces the pieces used in them by their contents.
class TemplateFile {
 public:
  // `path` is relative to `resources/`, without extension. Files are cached; returns null if there is no such file.
  static const TemplateNode* Find(const std::string& path, Resources::Kind kind = Resources::Kind::Template);

  // How a template is opened: the length of its units, and whether it lies on a light surface.
  struct Setting {
    float unit = 1;
    bool chalk = false;
  };
  static std::shared_ptr<const TemplateNode> Open(const std::string& name, const Setting& setting);
};
