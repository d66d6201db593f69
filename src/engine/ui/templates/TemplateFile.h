#pragma once
#include <memory>
#include <optional>

#include "engine/files/Resources.h"
#include "engine/ui/templates/TemplateNode.h"

// The files as they are written, and what becomes of them when the pieces are put in.
class TemplateFile {
 public:
  // By its path under `resources/`, without extension. Read once; absent when there is no such file.
  static const TemplateNode* Find(const std::string& path, Resources::Kind kind = Resources::Kind::Template);

  // Where a template is opened: how long its units are, and what it lies on.
  struct Setting {
    float unit = 1;
    bool chalk = false;
  };
  static std::shared_ptr<const TemplateNode> Open(const std::string& name, const Setting& setting);
};
