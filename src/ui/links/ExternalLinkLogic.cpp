#include "ui/links/ExternalLinkLogic.h"

#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "ui/device/DeviceLogic.h"

namespace ExternalLinkLogic {
void OpenUrl(std::string_view address) { Device::OpenUrl(Resolve(address)); }
std::string Resolve(std::string_view address) {
  auto rewrites = EnvironmentConfig::Instance().userInteraction.rewrites;
  for (auto& rewrite : rewrites) {
    rewrite.newPrefix = ReplaceAll(rewrite.newPrefix, "${language}", StringTable::LanguageCode());
  }
  return WWWFactoryConfig::Resolve(rewrites, std::string(Trim(address)));
}

void OpenTargetedCommunitySite(const std::string& mobilePath, const std::string& desktopPath) {
  const std::string& host = EnvironmentConfig::Instance().communitySite.hostname;
  const bool hasMobileSite = DeviceLogic::IsMobileBuild() && EqualsIgnoringCase(host.substr(0, 3), "www");
  OpenUrl("https://" + (hasMobileSite ? "m" + host.substr(3) + "/" + mobilePath : host + "/" + desktopPath));
}
void OpenCommunitySiteHelpPage(const std::string& mobileSection, const std::string& desktopSection) {
  OpenTargetedCommunitySite("help#" + mobileSection, "help/#" + desktopSection);
}
}  // namespace ExternalLinkLogic
