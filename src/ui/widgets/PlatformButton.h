#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Shown only in the environments that its template lists: <values allowedEnvironments="Dev,Live"/>
// Nothing in the game uses it yet.
class PlatformButton final : public TemplateParts {
 private:
  void Enabled() override;

  Value<std::string> allowedEnvironments{this, "allowedEnvironments", ""};
};
