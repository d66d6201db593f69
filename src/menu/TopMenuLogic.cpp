/*
 * Decides which modes the play menu offers, in which order, and with which texts and icon. Each
 * order lists modes paired with a switch of the mobile config; Enabled drops the ones switched off
 * and, while multiplayer is off, those that need other players. Session state has the last word:
 * it can put WinnersCircle in front or take the shootout out. A mode in such a list needs a row in
 * texts as well, since NeedsOthers looks it up with at(), which throws if the row is missing.
 */
#include "menu/TopMenuLogic.h"

#include <map>
#include <optional>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/session/SessionLogic.h"

namespace TopMenuLogic {
using Mode = TopMenuPlayEntryMode;
using Switches = MobileConfig::EnabledGameModes;

// The key is a suffix shared by a mode's name and description, and may differ from the mode's own
// name: Courses has StrokePlay and so shows the strings PlayMenu.StrokePlay and
// PlayMenuDesc.StrokePlay.
struct Texts {
  const char* key;
  bool isMultiplayer;
  const char* icon;
};
static const std::map<Mode, Texts> texts{
    {Mode::HeadToHead, {"HeadToHead", true, "coin"}},
    {Mode::HeadToHeadDevice, {"HeadToHeadDevice", true, "crosshairs-gps"}},
    {Mode::Shootout, {"Shootout", true, "trophy"}},
    {Mode::WinnersCircle, {"WinnersCircle", false, "bullseye"}},
    {Mode::Tournaments, {"Tournaments", false, "trophy"}},
    {Mode::Courses, {"StrokePlay", false, "flag-variant"}},
    {Mode::PlayFriends, {"Friends", true, "human-greeting"}},
    {Mode::PlayVelMora, {"Velmora", true, "target"}},
    {Mode::JexPuttPractice, {"PuttingGreen", false, "adjust"}},
    {Mode::SwingTraining, {"Training", false, "school"}},
    {Mode::MatchPlay, {"MatchPlay", true, "flag-checkered"}},
    {Mode::StrokePlayMP, {"StrokePlayMP", true, "account-multiple"}},
    {Mode::AlternateShot, {"AlternateShot", true, "swap-horizontal"}},
    {Mode::Skins, {"Skins", true, "star-circle"}},
};
std::optional<TopMenuPlayEntryProperties> FindProperties(Mode mode) {
  const auto found = texts.find(mode);
  // A mode without a row, such as CountryClubs, gets no card, because ShowModes skips it.
  if (found == texts.end()) return {};
  // The binding follows the field order of Texts, so reordering the fields means changing this
  // line too.
  const auto& [key, isMultiplayer, icon] = found->second;
  return TopMenuPlayEntryProperties{StringTable::GetString(std::string("PlayMenu.") + key),
                                    StringTable::GetString(std::string("PlayMenuDesc.") + key), mode, isMultiplayer,
                                    icon};
}

// Read only once, so that the menu stays the same until the client is restarted.
static const Switches& EnabledModes() {
  static ProcessWide<std::optional<Switches>> first;
  // The first call fixes the switches, even if the config has none and the defaults of Switches
  // stand in, so the config should be loaded before a menu is built.
  if (!*first) *first = MobileConfigRepository::Vars().enabledGameModes.value_or(Switches());
  return **first;
}

struct Entry {
  Mode mode;
  bool Switches::* isEnabled;
};
// Shootouts are offered even if multiplayer is switched off, because their rankings and prizes can still be seen.
static bool NeedsOthers(Mode mode) { return texts.at(mode).isMultiplayer && mode != Mode::Shootout; }
static Modes Enabled(std::initializer_list<Entry> entries) {
  // Read afresh at each call, unlike the switches, so a change shows in the next list that is
  // built.
  const bool hasMultiplayer = MobileConfigRepository::Vars().multiplayer.isEnabled;
  Modes modes;
  for (const Entry& entry : entries) {
    if (EnabledModes().*entry.isEnabled && (hasMultiplayer || !NeedsOthers(entry.mode))) modes.push_back(entry.mode);
  }
  return modes;
}

static Modes AfterWinnersCircle(Modes modes) {
  // This mode has no switch; the session's event alone decides. Inserting at begin() works on an
  // empty list too.
  if (SessionLogic::HasWinnersCircleEvent()) modes.insert(modes.begin(), Mode::WinnersCircle);
  return modes;
}
Modes NormalOrder() {
  return AfterWinnersCircle(Enabled({{Mode::HeadToHead, &Switches::headToHead},
                                     {Mode::Tournaments, &Switches::tournaments},
                                     {Mode::MatchPlay, &Switches::matchplay},
                                     {Mode::StrokePlayMP, &Switches::strokePlayMP},
                                     {Mode::Skins, &Switches::skins},
                                     {Mode::AlternateShot, &Switches::alternateShot},
                                     {Mode::Courses, &Switches::courses},
                                     {Mode::PlayFriends, &Switches::playFriends},
                                     {Mode::PlayVelMora, &Switches::playVelMora},
                                     {Mode::JexPuttPractice, &Switches::puttPractice},
                                     {Mode::SwingTraining, &Switches::swingTraining}}));
}
// The two devices differ in the switch that governs PlayFriends, so it is passed in.
static Modes OrderWithDevice(bool Switches::* playFriends) {
  return Enabled({{Mode::Courses, &Switches::courses},
                  {Mode::Tournaments, &Switches::tournaments},
                  {Mode::HeadToHeadDevice, &Switches::headToHeadDevice},
                  {Mode::PlayFriends, playFriends}});
}
Modes SkytrakOrder() { return OrderWithDevice(&Switches::playFriendsSkyTrak); }
Modes PhigolfOrder() { return OrderWithDevice(&Switches::playFriendsPhiZuzu); }
Modes DesktopMultiplayerOrder() {
  Modes modes = Enabled({{Mode::Shootout, &Switches::shootout},
                         {Mode::HeadToHead, &Switches::headToHead},
                         {Mode::Tournaments, &Switches::tournaments},
                         {Mode::MatchPlay, &Switches::matchplay},
                         {Mode::StrokePlayMP, &Switches::strokePlayMP},
                         {Mode::AlternateShot, &Switches::alternateShot},
                         {Mode::Skins, &Switches::skins},
                         {Mode::PlayFriends, &Switches::playFriends},
                         {Mode::PlayVelMora, &Switches::playVelMora}});
  // The switch alone isn't enough: the session must also have an active shootout. With multiplayer
  // off, Shootout and Tournaments are the only modes of this list that can be left at this point.
  if (SessionLogic::ActiveShootoutId().empty()) std::erase(modes, Mode::Shootout);
  return AfterWinnersCircle(modes);
}
Modes DesktopSinglePlayerOrder() {
  return Enabled({{Mode::Courses, &Switches::courses},
                  {Mode::JexPuttPractice, &Switches::puttPractice},
                  {Mode::SwingTraining, &Switches::swingTraining}});
}
Modes DeviceOrder() {
  switch (SwingDeviceManager::swingDeviceMode()) {
    case SwingDeviceType::SkyTrak: return SkytrakOrder();
    case SwingDeviceType::Phigolf: return PhigolfOrder();
    default: return NormalOrder();
  }
}
}  // namespace TopMenuLogic
