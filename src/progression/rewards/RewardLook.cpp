/*
 * Chooses icon and texts for a reward in two steps. `IconOf` maps the attachment's type, and for
 * items also its code, to an icon. `Of` then builds either a single phrase, an amount alone, or an
 * amount and a kind, using the tables of string keys below. Items have no entry in the tables and
 * take their names from the equipment repository; packs are worded by the grade found in their
 * code.
 */
#include "progression/rewards/RewardLook.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "social/inbox/ItemInboxRecords.h"

namespace {
using Icon = RewardLook::Icon;
using Style = RewardLook::Style;

// String keys for a reward: a phrase with the amount, the name alone, and the name of a single one.
struct Wording {
  Icon icon;
  // `phrase` may be null only for icons that `IconOf` gives in the `Milestone` style alone,
  // because that style does not use phrases. `single` is null where one form serves all amounts.
  const char *phrase, *kind, *single = nullptr;
};
constexpr Wording wordings[] = {
    {Icon::Coin, "GoalsAchievements.Prize.Coins", "Generic.Coins"},
    {Icon::Credit, "GoalsAchievements.Prize.Credits", "Generic.Credits"},
    {Icon::Xp, "XP", "Generic.XP"},
    {Icon::CCPass, "GoalsAchievements.Prize.CCPasses", "GoalsAchievements.Prize.CCPassesDescription"},
    {Icon::SuperPass, nullptr, "GoalsAchievements.Prize.SuperPassesDescription", "Generic.Superpass"},
    {Icon::Spin, "BonusMenu.Spinners.Plural", "spins", "ScratcherPanel.Spin"},
    {Icon::Scratcher, "BonusMenu.Scratchers.Plural", "scratchers", "ScratcherPanel.Scratcher"},
    {Icon::CourseBuilder, nullptr, "GoalsAchievements.Prize.CourseBuilderDescription", "CourseBuilder"},
};

struct PackGrade {
  const char *word, *phrase, *name;
};
// A grade matches if its word occurs anywhere in the pack's code, in any case. The first match in
// this order wins.
constexpr PackGrade packGrades[] = {
    {"silver", "GoalsAchievements.Prize.SilverPacks", "GoalsAchievements.Prize.Silver"},
    {"gold", "GoalsAchievements.Prize.GoldPacks", "GoalsAchievements.Prize.Gold"},
    {"platinum", "GoalsAchievements.Prize.PlatinumPacks", "GoalsAchievements.Prize.Platinum"},
};

// Null for `None`, `Item` and `Pack`, which the callers handle on their own.
const Wording* FindWording(Icon icon) {
  const auto found = std::ranges::find(wordings, icon, &Wording::icon);
  return found == std::end(wordings) ? nullptr : found;
}
const PackGrade* FindGrade(const std::string& code) {
  const auto found =
      std::ranges::find_if(packGrades, [&](const PackGrade& grade) { return ContainsIgnoringCase(code, grade.word); });
  return found == std::end(packGrades) ? nullptr : found;
}

Icon IconOf(const ItemInboxAttachment& reward, Style style) {
  switch (reward.type) {
    case AttachmentType::AddCoins: return Icon::Coin;
    case AttachmentType::AddCredits: return Icon::Credit;
    case AttachmentType::AddXp: return Icon::Xp;
    case AttachmentType::AddSpins: return Icon::Spin;
    case AttachmentType::AddScratchers: return Icon::Scratcher;
    case AttachmentType::AddApparelPack: return Icon::Pack;
    case AttachmentType::AddItem:
    case AttachmentType::AddGear:
      // This ticket has its own icon in every style. The next two codes have one only in
      // `Milestone` and count as ordinary items elsewhere.
      if (reward.code == "JEX_TICKET") return Icon::CCPass;
      if (style == Style::Milestone && reward.code == "JEX_SUPER_TICKET") return Icon::SuperPass;
      if (style == Style::Milestone && reward.code == "JEX_COURSEBUILDER") return Icon::CourseBuilder;
      return Icon::Item;
    default: return Icon::None;
  }
}

// The text for `Earned` and `Completed`. It is empty for an unknown type, for a pack without a
// known grade, and for items in `Completed`.
std::string PhraseOf(const ItemInboxAttachment& reward, Icon icon, Style style) {
  const std::string quantity = ToText(reward.quantity, "N0");
  if (const Wording* wording = FindWording(icon)) {
    const std::string key =
        reward.quantity == 1 ? ReplaceAll(wording->phrase, ".Plural", ".Singular") : wording->phrase;
    return StringTable::GetFormattedString(key, quantity);
  }
  if (const PackGrade* grade = icon == Icon::Pack ? FindGrade(reward.code) : nullptr) {
    return StringTable::GetFormattedString(grade->phrase, quantity);
  }
  if (icon != Icon::Item || style != Style::Earned) return {};
  return quantity + " " + EquipmentDefRepository::GetEquipmentItemName(reward.code);
}

std::string KindOf(const ItemInboxAttachment& reward, Icon icon, Style style) {
  if (const Wording* wording = FindWording(icon)) {
    // One spin uses "ScratcherPanel.Spin", five use "spins". Coins have no single form and use
    // "Generic.Coins" for both.
    const bool isSingle = wording->single && reward.quantity == 1;
    const std::string kind = StringTable::GetExpandedString(isSingle ? wording->single : wording->kind);
    return icon == Icon::Xp && style == Style::Milestone ? ToUpper(kind) : kind;
  }
  if (icon == Icon::Pack) return StringTable::GetExpandedString("GoalsAchievements.Prize.ApparelPack");
  // Only `Milestone` names items; in `Revealed` they show just the icon and the amount.
  if (icon != Icon::Item || style != Style::Milestone || reward.code.empty()) return {};
  return EquipmentDefRepository::GetEquipmentItemName(reward.code);
}

// A pack shows its grade in the place of the amount.
std::string ModifierOf(const ItemInboxAttachment& reward, Icon icon, Style style) {
  const PackGrade* grade = icon == Icon::Pack ? FindGrade(reward.code) : nullptr;
  if (!grade) return ToText(reward.quantity, "N0");
  // Three packs with "gold" in their code give "3x " and the grade's name in `Milestone`, but the
  // name alone in `Revealed`. A pack without a known grade shows its amount, like other rewards.
  const bool isCounted = style == Style::Milestone && reward.quantity >= 2;
  return (isCounted ? ToText(reward.quantity) + "x " : "") + StringTable::GetExpandedString(grade->name);
}
}  // namespace

// For 500 coins, `Amount` gives the modifier "500" and no description, `Earned` gives only a
// phrase as description, and `Revealed` gives "500" and the name of coins.
RewardLook RewardLook::Of(const ItemInboxAttachment& reward, Style style) {
  const Icon icon = IconOf(reward, style);
  if (style == Style::Amount) return {icon, ToText(reward.quantity, "N0"), ""};
  if (style == Style::Earned || style == Style::Completed) return {icon, "", PhraseOf(reward, icon, style)};
  return {icon, ModifierOf(reward, icon, style), KindOf(reward, icon, style)};
}
