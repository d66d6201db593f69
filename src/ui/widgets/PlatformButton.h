#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Shown only in the environments that its template lists: <values allowedEnvironments="Dev,Live"/>
class PlatformButton final : public TemplateParts {
 private:
  void Enabled() override;

  Value<std::string> allowedEnvironments{this, "allowedEnvironments", ""};
};
