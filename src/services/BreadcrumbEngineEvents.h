#pragma once
#include <any>

#include "engine/object/Component.h"

// Leaves a breadcrumb at each step in the life of its object.
class BreadcrumbEngineEvents final : public Component {
 public:
  void Created() override { Leave("Created"); }
  void Started() override { Leave("Started"); }
  void Enabled() override { Leave("Enabled"); }
  void Disabled() override { Leave("Disabled"); }
  void Destroyed() override { Leave("Destroyed"); }
  void ApplicationQuitting() override { Leave("ApplicationQuitting"); }
  void ApplicationPaused(bool paused) override;
  void OnMessage(std::string_view message, const std::any& argument) override;  // "OnLowMemoryWarning", with the count

 private:
  void Leave(const std::string& step) const;
};
