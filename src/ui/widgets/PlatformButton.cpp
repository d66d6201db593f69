/*
 * Deactivates the object as soon as it is enabled, unless the environment's name is in the
 * comma-separated list, ignoring case and surrounding spaces.
 */
#include "ui/widgets/PlatformButton.h"

#include "core/config/EnvironmentConfig.h"
#include "engine/data/Text.h"

void PlatformButton::Enabled() {
  const std::string& name = EnvironmentConfig::Instance().environmentName;
  const auto allowed = Split(*allowedEnvironments, ",");
  const auto isIt = [&](const std::string& one) { return EqualsIgnoringCase(Trim(one), name); };
  if (std::ranges::none_of(allowed, isIt)) gameObject->SetActive(false);
}
