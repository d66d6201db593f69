/*
 * Lists the choices for each part of the figure from the avatar configuration, works out which one
 * the signed-in player has, and steps through or filters them by gender. The lists come from
 * ValuesOf, which reads the configuration afresh on each call and gives an empty list while there
 * is none, so the functions for a single choice then return null. Gender and hand are read through
 * OptionsLogic, the other parts through the player's wearable codes. A gender's id doubles as the
 * id of its avatar asset.
 */
#include "avatar/AvatarLogicOptions.h"

#include "avatar/AvatarLogic.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

namespace AvatarLogic {
using Customization = AvatarCustomizationConfig;

// Each choice points into the configuration and shares its ownership, so it stays valid if the
// instance is replaced meanwhile.
static std::vector<Choice> ValuesOf(BodyPart part) {
  const auto& config = *Customization::instance;
  const auto* option = config ? FindFirst(config->configOptions, &Customization::ConfigOption::id, part) : nullptr;
  std::vector<Choice> values;
  if (!option) {
    DebugUtils::LogWarning("The avatar's options lack " + NameOf(part));
    return values;
  }
  for (const Customization::OptionValue& value : option->optionValues) values.emplace_back(config, &value);
  return values;
}
static Choice ValueAt(BodyPart part, std::size_t index) {
  const std::vector<Choice> values = ValuesOf(part);
  return index < values.size() ? values[index] : nullptr;
}

// The genders and hands are told apart by position: the configuration must list male before
// female, and right before left.
Choice MaleAvatarOption() { return ValueAt(BodyPart::Gender, 0); }
Choice FemaleAvatarOption() { return ValueAt(BodyPart::Gender, 1); }
Choice RightHandedOption() { return ValueAt(BodyPart::Hand, 0); }
Choice LeftHandedOption() { return ValueAt(BodyPart::Hand, 1); }

// Compares ids rather than pointers. Null equals nothing, not even null, so a missing gender
// counts as not male and a missing hand as not left.
static bool HaveSameId(const Choice& one, const Choice& other) { return one && other && one->id == other->id; }
bool IsMaleAvatar(const Choice& gender) { return HaveSameId(gender, MaleAvatarOption()); }
bool IsLeftHanded(const Choice& hand) { return HaveSameId(hand, LeftHandedOption()); }

static std::string ChosenIdOf(BodyPart part) {
  const Player* player = PlayerLogic::CurrentPlayer().get();
  switch (part) {
    case BodyPart::Face: return GetModelCodeForWearable(player, WearableSlot::Head);
    case BodyPart::Skin: return GetModelCodeForWearable(player, WearableSlot::Skin);
    case BodyPart::Hair: return GetModelCodeForWearable(player, WearableSlot::Hair);
    case BodyPart::HairColor: return GetModelCodeForWearable(player, WearableSlot::HairColor);
    // These words must be ids of the configuration's hand options, or CurrentOption falls back to
    // the first one.
    case BodyPart::Hand: return OptionsLogic::GetAvatartHandednessLeft() ? "left" : "right";
    default: return {};
  }
}

Choice CurrentOption(BodyPart part) {
  // Gender is settled here because ChosenIdOf has no id for it.
  if (part == BodyPart::Gender) return OptionsLogic::GetAvatarMale() ? MaleAvatarOption() : FemaleAvatarOption();
  const std::vector<Choice> values = ValuesOf(part);
  const auto chosen = std::ranges::find(values, ChosenIdOf(part), &Customization::OptionValue::id);
  return chosen != values.end() ? *chosen : values.empty() ? nullptr : values.front();
}

AvatarData GetLocalAvatarData() {
  using enum BodyPart;
  return {CurrentOption(Hand), CurrentOption(Skin),      CurrentOption(Face),
          CurrentOption(Hair), CurrentOption(HairColor), CurrentOption(Gender)};
}

// `value` must not be null. If `gender` is null, only options for all genders suit.
static bool Suits(const Choice& value, const Choice& gender) {
  using enum Customization::GenderOption;
  if (value->genderOption == All) return true;
  return gender && gender->id == (value->genderOption == MaleOnly ? MaleAvatarAssetId() : FemaleAvatarAssetId());
}

// `values` must not be empty. With four values, `Back` from index 3 gives 4 % 4 = 0, and `Forward`
// from 0 gives -1, hence the last. A `current` that isn't in the list counts as -1: `Back` then
// gives the first value and `Forward` the last.
static Choice Step(const std::vector<Choice>& values, const Choice& current, Direction direction) {
  const auto found = std::ranges::find(values, current);
  const std::ptrdiff_t index =
      (found == values.end() ? -1 : found - values.begin()) + (direction == Direction::Back ? 1 : -1);
  return index < 0 ? values.back() : values[std::size_t(index) % values.size()];
}
static Choice NextOption(BodyPart part, const Choice& current, Direction direction, const Choice& gender) {
  const std::vector<Choice> values = ValuesOf(part);
  if (values.empty()) return nullptr;
  const Choice next = Step(values, current, direction);
  // Skips one unsuitable value at most; the result of the second step isn't tested.
  // ValidateAvatarData therefore calls this in a loop.
  return Suits(next, gender) ? next : Step(values, next, direction);
}
Choice GetNextOption(BodyPart part, const Choice& current, Direction direction) {
  return NextOption(part, current, direction, CurrentOption(BodyPart::Gender));
}

std::vector<Choice> GetOptionValuesForBodyPart(BodyPart part) {
  std::vector<Choice> values = ValuesOf(part);
  const Choice gender = CurrentOption(BodyPart::Gender);
  std::erase_if(values, [&](const Choice& value) { return !Suits(value, gender); });
  return values;
}

std::string OptionsIconName(const std::string& pattern, bool isMale) {
  return Format(pattern, std::vector<std::string>{isMale ? "Male" : "Female"});
}

bool HasGenderChanged(const AvatarData& edited, const AvatarData& old) {
  return IsMaleAvatar(edited.gender) != IsMaleAvatar(old.gender);
}
bool HasHandChanged(const AvatarData& edited, const AvatarData& old) {
  return IsLeftHanded(edited.hand) != IsLeftHanded(old.hand);
}

// Changes the player's record only, and nothing at all without a player or a gender.
void HandleAvatarChange(const AvatarData& data) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player || !data.gender) return;
  player->mobileAvatarAssetId = player->avatarAssetId = data.gender->id;
  player->avatarGender = IsMaleAvatar(data.gender) ? "m" : "f";
}

// Uses the gender in `data`, since the player's record still has the old one.
void ValidateAvatarData(AvatarData& data) {
  // The pairs hold references, so assigning to `chosen` below writes into `data`.
  const std::pair<BodyPart, Choice&> parts[] = {{BodyPart::Face, data.face},
                                                {BodyPart::Skin, data.skin},
                                                {BodyPart::Hair, data.hair},
                                                {BodyPart::HairColor, data.hairColor}};
  for (const auto& [part, chosen] : parts) {
    Choice value = CurrentOption(part);
    // The count ends the search after one round if no value suits. It is also tested before Suits,
    // which keeps out the null value of a part without options.
    for (std::size_t steps = ValuesOf(part).size(); steps > 0 && !Suits(value, data.gender); --steps) {
      chosen = value = NextOption(part, value, Direction::Back, data.gender);
    }
  }
}

std::vector<Customization::WearableSet> GetAllWearableSets() {
  const auto& config = *Customization::instance;
  return config ? config->wearableSetConfig : std::vector<Customization::WearableSet>();
}
std::vector<std::string> GetAllWearableSetsIds() {
  std::vector<std::string> ids;
  for (const Customization::WearableSet& set : GetAllWearableSets()) ids.push_back(set.id);
  return ids;
}
// The pointer leads into the current configuration and doesn't keep it alive, whereas
// GetAllWearableSets returns copies.
const Customization::WearableSet* GetWearableSet(std::string_view id) {
  const auto& config = *Customization::instance;
  return config ? FindFirst(config->wearableSetConfig, &Customization::WearableSet::id, id) : nullptr;
}
}  // namespace AvatarLogic
