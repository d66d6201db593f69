#pragma once
#include <string>
#include <string_view>

// Pages that open in the player's browser.
namespace ExternalLinkLogic {
void OpenUrl(std::string_view address);
std::string Resolve(std::string_view address);  // where it leads in this environment

// A page of the community site, which has one host for handsets and another for large screens.
void OpenTargetedCommunitySite(const std::string& mobilePath, const std::string& desktopPath);
void OpenCommunitySiteHelpPage(const std::string& mobileSection, const std::string& desktopSection);
inline void OpenCommunitySiteHelpPageBracket() { OpenCommunitySiteHelpPage("_brpayout", "_brpayout"); }
inline void OpenCommunitySiteHelpPageClash() { OpenCommunitySiteHelpPage("_clash", "_clash"); }
inline void OpenCommunitySiteHelpPagePayout() { OpenCommunitySiteHelpPage("_lbpayout", "_lbpayout"); }
inline void OpenCommunitySiteHelpPageReadyGo() { OpenCommunitySiteHelpPage("_rgpayout", "_rgpayout"); }
}  // namespace ExternalLinkLogic
