/*
 * Keeps notes of option changes in the settings file, one entry per option and user, with the
 * server's old value and the chosen one. Note writes them, IsUnsent finds them and Forget removes
 * them after the server's reply. When a new profile arrives, DropOutdatedChanges has to run before
 * ApplyUnsentChanges: applying overwrites the served values that dropping compares with. Nothing
 * here saves the file; callers do that.
 */
#include "options/ServerOptions.h"

#include <optional>
#include <string>

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "net/transport/ClientSession.h"
#include "state/options/OptionsLogic.h"

using OptionsLogic::Options, OptionsLogic::OptionsTable;

namespace ServerOptions {
namespace {
struct Access {
  const char* name;  // in the settings file
  std::int32_t (*get)();
  void (*set)(std::int32_t value);
};
template <auto option>
constexpr Access AccessTo(const char* name) {
  // Each option is handled as a 32-bit number and cast back to its own type on setting, so a
  // switch that is on is noted as 1.
  return {name, [] { return std::int32_t((Options().*option).Get()); },
          [](std::int32_t value) { (Options().*option).Set(decltype((Options().*option).Get())(value)); }};
}
// Indexed by Option, so the order must match the enumeration. The names are part of the stored
// keys; renaming one would orphan existing notes.
constexpr Access all[Count] = {
    AccessTo<&OptionsTable::doraVezEnabled>("shotPal"), AccessTo<&OptionsTable::ruvizuDidEnabled>("putterPal"),
    AccessTo<&OptionsTable::language>("language"), AccessTo<&OptionsTable::ccPassOption>("passes"),
    AccessTo<&OptionsTable::customizeEquipmentOption>("equipment")};

std::string KeyOf(std::size_t option) {
  // The user's id keeps the notes of several players on one device apart.
  return std::string("options.unsent.") + all[option].name + "." + ClientSession::Instance().userId;
}

constexpr std::int32_t unknown = -1;
struct Change {
  std::int32_t from = unknown, to = unknown;  // the server's value at that time, and the chosen one
};
std::optional<Change> FindUnsentChange(std::size_t option) {
  const std::vector<std::string> numbers = Split(Settings::Text(KeyOf(option)), " ");
  // A note is two numbers, such as "1 2" for a change from 1 to 2. An absent key or another count
  // means no note.
  if (numbers.size() != 2) return {};
  return Change{FromText<std::int32_t>(numbers[0]).value_or(unknown),
                FromText<std::int32_t>(numbers[1]).value_or(unknown)};
}
}  // namespace

Values Current() {
  Values values;
  for (std::size_t i = 0; i < Count; ++i) values[i] = all[i].get();
  return values;
}
Values Known() {
  Values values = Current();
  for (std::size_t i = 0; i < Count; ++i) {
    if (FindUnsentChange(i)) values[i] = unknown;
  }
  return values;
}

void Note(const Values& before) {
  // Without a signed-in user there's no key to note under.
  if (ClientSession::Instance().userId.empty()) return;
  const Values now = Current();
  for (std::size_t i = 0; i < Count; ++i) {
    const auto noted = FindUnsentChange(i);
    // Choosing the old value again removes the note: with 1 before, 2 notes "1 2" and going back
    // to 1 deletes it. If `before` is -1, an earlier change is still unsent, so the note stays.
    if (now[i] == before[i]) {
      Settings::Remove(KeyOf(i));
    } else if (!noted || noted->to != now[i]) {
      Settings::SetText(KeyOf(i), std::to_string(before[i]) + " " + std::to_string(now[i]));
    }
  }
}
bool IsUnsent(Option option) { return FindUnsentChange(option).has_value(); }
void Forget(Option option) { Settings::Remove(KeyOf(option)); }

void DropOutdatedChanges() {
  const Values served = Current();
  for (std::size_t i = 0; i < Count; ++i) {
    const auto noted = FindUnsentChange(i);
    // The note "1 2" survives if the server still has 1. If it has 3, the option was changed
    // elsewhere and that wins. An unknown old value can't be compared, so such a note stays.
    if (noted && noted->from != unknown && noted->from != served[i]) Forget(Option(i));
  }
}
void ApplyUnsentChanges() {
  const Values served = Current();
  for (std::size_t i = 0; i < Count; ++i) {
    const auto noted = FindUnsentChange(i);
    // Sets only options that differ, so those that already match aren't set again.
    if (noted && noted->to != served[i]) all[i].set(noted->to);
  }
}
}  // namespace ServerOptions
