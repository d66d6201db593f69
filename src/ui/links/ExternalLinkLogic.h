#pragma once
#include <string>
#include <string_view>

// Pages that open in the player's browser.
namespace ExternalLinkLogic {
void OpenUrl(std::string_view address);
std::string Resolve(std::string_view address);  // applies the rewrites of this environment

// Opens a page of the community site, which has different hosts for phones and for large screens.
void OpenTargetedCommunitySite(const std::string& mobilePath, const std::string& desktopPath);
void OpenCommunitySiteHelpPage(const std::string& mobileSection, const std::string& desktopSection);
inline void OpenCommunitySiteHelpPageBracket() { OpenCommunitySiteHelpPage("_brpayout", "_brpayout"); }
inline void OpenCommunitySiteHelpPageClash() { OpenCommunitySiteHelpPage("_clash", "_clash"); }
inline void OpenCommunitySiteHelpPagePayout() { OpenCommunitySiteHelpPage("_lbpayout", "_lbpayout"); }
inline void OpenCommunitySiteHelpPageReadyGo() { OpenCommunitySiteHelpPage("_rgpayout", "_rgpayout"); }
}  // namespace ExternalLinkLogic
