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

// The languages, which one the player chose, and game terms in it. What no definition has reads as empty text or None.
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

// Of the signed-in player
LanguageId PreferredLanguage();  // the session, which knows who is signed in, defines this one
std::string languageCode();
std::string language();   // as lists show it
LanguageId languageId();  // English without a player
inline bool hasSpecifiedLanguage() { return !language().empty(); }
inline bool IsDefaultLanguageSelected() { return languageCode() == DefaultLanguageCode; }

std::string savedLanguageCode();  // chosen last on this device
LanguageId GetSystemLanguage();
void SetStringTable(LanguageId id);  // an id without texts changes nothing
void SwitchTo(LanguageId id);        // and begin with it the next time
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
