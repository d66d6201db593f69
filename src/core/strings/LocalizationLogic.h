#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/strings/LanguageConfig.h"
#include "core/terms/GameType.h"
#include "core/terms/Tier.h"

class Label;
enum class ItemRentalDuration;
enum class JexMembershipStatus;
enum class SwingType;
enum class TournamentPrizeMethod;
enum class TournamentRoundType;

// The available languages, the player's choice, and game terms in that language. Unknown values give an empty text or
// None.
namespace LocalizationLogic {
using LanguageAssetDef = LanguageConfig::LanguageAssetDef;
inline constexpr const char* DefaultLanguageCode = "en";

int numberOfLanguages();
std::vector<LanguageId> AllLanguages();  // the test language only in the development environment
std::string GetLanguageCode(LanguageId id);
std::string GetLanguageCode(std::string_view idName);
std::string GetLanguageDisplay(LanguageId id);
LanguageId GetLanguageByCode(std::string_view code);
LanguageId GetLanguageById(std::string_view idName);
int GetLanguageIndex(LanguageId id);
const LanguageAssetDef* GetLanguageDefByIndex(int index);
const LanguageAssetDef* GetLanguageDefById(LanguageId id);
bool DoesLanguageHaveExternalFile(std::string_view code);

// Language of the signed-in player
LanguageId PreferredLanguage();  // defined by the session code
std::string languageCode();
std::string language();   // display name
LanguageId languageId();  // English if nobody is signed in
inline bool hasSpecifiedLanguage() { return !language().empty(); }
inline bool IsDefaultLanguageSelected() { return languageCode() == DefaultLanguageCode; }

std::string savedLanguageCode();  // chosen last on this device
LanguageId GetSystemLanguage();
void SetStringTable(LanguageId id);  // does nothing if the language has no texts
void SwitchTo(LanguageId id);        // also for the next start
void TrackLanguageBeingSet();        // on the first screen
void TrackLanguageBeingSelected();   // in the settings

std::string GetLocalizedSwingType(SwingType type);
std::string ConvertCourseModeToHoleString(CourseMode mode);
std::string GetNumOfHoles(CourseMode mode, std::size_t holeCount);
std::string TierItemToLocalizedString(Tier tier);
std::string TierItemToLocalizedString(std::string_view tierName);
std::string ConvertRentalTimePeriod(ItemRentalDuration period, JexMembershipStatus membership);
std::string ConvertPayoutMethodToLocalizedString(TournamentPrizeMethod method);
std::string TournamentRoundTypeToLocalizedString(TournamentRoundType type);
std::string ClubTypeToString(std::string_view clubClass);
std::string TrajectoryString(std::string_view trajectory);  // "High", "Med", "Med/High"
void SetTapOrClick(Label* label, const std::string& text);
}  // namespace LocalizationLogic
