#include "core/strings/LocalizationLogic.h"

#include "core/config/EnvironmentConfig.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/terms/ItemCategory.h"
#include "core/terms/JexMembershipStatus.h"
#include "core/terms/SwingType.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/files/Settings.h"
#include "engine/ui/Label.h"
#include "services/EventLogic.h"

using StringTable::GetExpandedString, StringTable::GetString;

namespace LocalizationLogic {
static const std::vector<LanguageAssetDef>& Languages() { return LanguageConfig::Instance().languages; }

template <class Matches>
static const LanguageAssetDef* Find(const Matches& matches) {
  return FindFirst(Languages(), matches);
}
static const LanguageAssetDef* FindByCode(std::string_view code) {
  return Find([&](const auto& language) { return language.shortName == code; });
}
static const LanguageAssetDef* FindByIdName(std::string_view name) {
  return Find([&](const auto& language) { return NameOf(language.languageId) == name; });
}

int numberOfLanguages() { return int(Languages().size()); }
std::vector<LanguageId> AllLanguages() {
  std::vector<LanguageId> ids;
  for (const LanguageAssetDef& language : Languages()) {
    const bool isForTests = language.languageId == LanguageId::PigLatin;
    if (!isForTests || EnvironmentConfig::Instance().IsDevEnvironment()) ids.push_back(language.languageId);
  }
  return ids;
}
std::string GetLanguageCode(LanguageId id) {
  const LanguageAssetDef* language = GetLanguageDefById(id);
  return language ? language->shortName : "";
}
std::string GetLanguageCode(std::string_view idName) {
  const LanguageAssetDef* language = FindByIdName(idName);
  return language ? language->shortName : "";
}
std::string GetLanguageDisplay(LanguageId id) {
  const LanguageAssetDef* language = GetLanguageDefById(id);
  return language ? language->displayName : "";
}
LanguageId GetLanguageByCode(std::string_view code) {
  const LanguageAssetDef* language = FindByCode(code);
  return language ? language->languageId : LanguageId::None;
}
LanguageId GetLanguageById(std::string_view idName) {
  const LanguageAssetDef* language = FindByIdName(idName);
  return language ? language->languageId : LanguageId::None;
}
int GetLanguageIndex(LanguageId id) {
  const LanguageAssetDef* language = GetLanguageDefById(id);
  return language ? int(language - Languages().data()) : -1;
}
const LanguageAssetDef* GetLanguageDefByIndex(int index) {
  return index >= 0 && index < numberOfLanguages() ? &Languages()[std::size_t(index)] : nullptr;
}
const LanguageAssetDef* GetLanguageDefById(LanguageId id) {
  return Find([&](const auto& language) { return language.languageId == id; });
}
bool DoesLanguageHaveExternalFile(std::string_view code) {
  const LanguageAssetDef* language = FindByCode(code);
  return language && language->hasExternalFile;
}

std::string languageCode() { return GetLanguageCode(PreferredLanguage()); }
std::string language() { return GetLanguageDisplay(PreferredLanguage()); }
LanguageId languageId() {
  const LanguageId preferred = PreferredLanguage();
  return preferred == LanguageId::None ? LanguageId::English : preferred;
}

std::string savedLanguageCode() {
  std::string code = Settings::Text(PlayerPrefsKey::savedLanguageCode, DefaultLanguageCode);
  return FindByCode(code) ? code : DefaultLanguageCode;
}
LanguageId GetSystemLanguage() {
  const std::string system = Device::Language();
  if (system.starts_with("fr")) return LanguageId::French;
  if (system.starts_with("de")) return LanguageId::German;
  return system.starts_with("es") ? LanguageId::Spanish : LanguageId::English;
}
void SetStringTable(LanguageId id) {
  const std::string code = GetLanguageCode(id);
  if (!code.empty() && code != StringTable::LanguageCode()) StringTable::SetLanguageByCode(code);
}
void SwitchTo(LanguageId id) {
  const std::string code = GetLanguageCode(id);
  if (code.empty()) return;
  Settings::SetText(PlayerPrefsKey::savedLanguageCode, code);
  SetStringTable(id);
}
void TrackLanguageBeingSet() { EventLogic::LogLanguage(NameOf(languageId()), "InitialLaunchScreen"); }
void TrackLanguageBeingSelected() { EventLogic::LogLanguage(NameOf(languageId()), "SettingsScreen"); }

std::string GetLocalizedSwingType(SwingType type) { return GetString("SwingType." + NameOf(type)); }

static std::string HolesText(CourseMode mode, const char* randomKey, const char* error) {
  switch (mode) {
    case CourseMode::Front: return GetExpandedString("courseModeFrontNineType");
    case CourseMode::Back: return GetExpandedString("courseModeBackNineType");
    case CourseMode::Full: return GetExpandedString("courseModeFullType");
    case CourseMode::Random: return GetExpandedString(randomKey);
    case CourseMode::Hole: return GetExpandedString("courseModeHole1Type");
  }
  throw std::invalid_argument(error + NameOf(mode));
}
std::string ConvertCourseModeToHoleString(CourseMode mode) {
  return HolesText(mode, "courseModeRandom3Type", "Unexpected CourseMode value: ");
}
std::string GetNumOfHoles(CourseMode mode, std::size_t holeCount) {
  const std::string randomKey = "courseModeRandom" + std::to_string(holeCount) + "Type";
  return HolesText(mode, randomKey.c_str(), "Unknown CourseMode: ");
}

std::string TierItemToLocalizedString(Tier tier) { return GetString("Tier." + NameOf(tier)); }
std::string TierItemToLocalizedString(std::string_view tierName) {
  return TierItemToLocalizedString(EnumConverter::StringItemToTier(tierName));
}

std::string ConvertRentalTimePeriod(ItemRentalDuration period, JexMembershipStatus membership) {
  if (period == ItemRentalDuration::Day1 && membership == JexMembershipStatus::Premier) {
    return StringTable::GetFormattedString("Time.*Days", "2");
  }
  if (period == ItemRentalDuration::Day1 && membership == JexMembershipStatus::Plus) {
    return StringTable::GetFormattedString("Time.*Hours", "36");
  }
  switch (period) {
    case ItemRentalDuration::Day1: return ToUpper(GetExpandedString("Time.1Day"));
    case ItemRentalDuration::Day7: return ToUpper(GetExpandedString("Time.7Day"));
    case ItemRentalDuration::Day30: return ToUpper(GetExpandedString("Time.30Day"));
    case ItemRentalDuration::Hour2: return ToUpper(GetExpandedString("Time.2Hour"));
  }
  return {};
}
std::string ConvertPayoutMethodToLocalizedString(TournamentPrizeMethod method) {
  return GetString("TournamentPrizeMethod." + NameOf(method));
}
std::string TournamentRoundTypeToLocalizedString(TournamentRoundType type) {
  return GetString("TournamentRoundType." + NameOf(type));
}

std::string ClubTypeToString(std::string_view clubClass) {
  static constexpr std::pair<std::string_view, const char*> keys[] = {
      {"Wood", "Generic.woods"}, {"PW", "Generic.wedges"},     {"AW", "Generic.wedges"},
      {"SW", "Generic.wedges"},  {"LW", "Generic.wedges"},     {"Iron", "Generic.irons"},
      {"P", "Generic.putter"},   {"Driver", "Generic.driver"}, {"Hybrid", "Generic.hybrid"},
  };
  for (const auto& [name, key] : keys) {
    if (name == clubClass) return GetString(key);
  }
  return {};
}
std::string TrajectoryString(std::string_view trajectory) {
  if (trajectory == "High") return GetExpandedString("Equipment.Trajectory.High");
  if (trajectory == "Med") return GetExpandedString("Equipment.Trajectory.Medium");
  if (trajectory == "Med/High") return TrajectoryString("Med") + "/" + TrajectoryString("High");
  return {};
}
void SetTapOrClick(Label* label, const std::string& text) {
  if (label) label->SetText(text);
}
}  // namespace LocalizationLogic
