/*
 * Collects the addresses at which a panel can find its logo or sponsor picture. Both public
 * functions use ImageUrls and differ only in the course and tournament fields and the shootout
 * address they hand over. A source that doesn't apply adds no entry, and the course's own logo
 * closes the list. Without an active game or its course the list is empty.
 */
#include "core/config/MobileConfigRepository.h"
#include "data/MediaProvider.h"
#include "net/transport/ClientSession.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleSession.h"
#include "state/game/GameSession.h"
#include "tournaments/TournamentDef.h"

namespace PanelLogic {
// An empty result means that there is no active hole, course or override, and makes ImageUrls
// leave out the custom picture.
std::string GetCustomCourseUrl(const GameSession& gameSession, const std::string& url) {
  const auto hole = gameSession.ActiveHoleSession();
  const auto* found = hole && gameSession.courseDef ? gameSession.courseDef->FindAssetOverride(hole->id) : nullptr;
  if (!found) return {};
  const std::string mark = "FC_H";
  const std::size_t at = found->id.rfind(mark);
  // The id is kept up to and including its last mark: "ABFC_H07" and the url "logo" give
  // "JexCC_ABFC_H_logo". Without the mark the last two characters are dropped, so "Oak12" becomes
  // "Oak". The minimum keeps the unsigned subtraction from wrapping around for ids shorter than
  // two characters.
  const std::size_t length =
      at != std::string::npos ? at + mark.size() : found->id.size() - std::min<std::size_t>(found->id.size(), 2);
  return "JexCC_" + found->id.substr(0, length) + "_" + url;
}

// The URLs are ordered from the most specific picture to the course's general one.
static std::vector<std::string> ImageUrls(std::string CourseDef::* logo, std::string TournamentDef::* sponsor,
                                          const std::string& shootoutLogo) {
  const auto game = ClientSession::Instance().activeGameSession;
  if (!game || !game->courseDef) return {};
  const CourseDef& course = *game->courseDef;
  std::vector<std::string> urls;
  if (game->isCustomCourseTournament) {
    const std::string file = GetCustomCourseUrl(*game, course.*logo);
    if (!file.empty()) urls.push_back(MediaProvider::GetCustomCourseAssetUrl(course.assetUrl, file));
  }
  if (const auto& tournament = game->tournamentDef; tournament && !((*tournament).*sponsor).empty()) {
    urls.push_back(MediaProvider::GetAssetUrl(tournament->assetUrl, (*tournament).*sponsor));
  }
  // The hole's course name only decides whether there is a picture for the hole. Its file is named
  // after the logo and the hole's id, such as "logo_7".
  if (const auto hole = game->ActiveHoleSession(); hole && !hole->courseName.empty()) {
    urls.push_back(MediaProvider::GetAssetUrl2(course.assetUrl, course.*logo + "_" + hole->id));
  }
  if (game->IsShootouts()) urls.push_back(MediaProvider::GetShootoutsImageUrl(shootoutLogo));
  urls.push_back(MediaProvider::GetAssetUrl2(course.assetUrl, course.*logo));
  return urls;
}
std::vector<std::string> GetInGameLogoImageUrls() {
  return ImageUrls(&CourseDef::inGameLogo, &TournamentDef::mobileInGameSponsor,
                   MobileConfigRepository::Vars().shootoutsInGameLogoUrl);
}
std::vector<std::string> GetDialogSponsorImageUrls() {
  return ImageUrls(&CourseDef::dialogLogo, &TournamentDef::dialogSponsor,
                   MobileConfigRepository::Vars().shootoutsDialogLogoUrl);
}
}  // namespace PanelLogic
