#include "options/ServerOptions.h"

#include <string>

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
  return {name, [] { return std::int32_t((Options().*option).Get()); },
          [](std::int32_t value) { (Options().*option).Set(decltype((Options().*option).Get())(value)); }};
}
constexpr Access all[Count] = {
    AccessTo<&OptionsTable::doraVezEnabled>("shotPal"), AccessTo<&OptionsTable::ruvizuDidEnabled>("putterPal"),
    AccessTo<&OptionsTable::language>("language"), AccessTo<&OptionsTable::ccPassOption>("passes"),
    AccessTo<&OptionsTable::customizeEquipmentOption>("equipment")};

std::string KeyOf(std::size_t option) {
  return std::string("options.unsent.") + all[option].name + "." + ClientSession::Instance().userId;
}
}  // namespace

Values Current() {
  Values values;
  for (std::size_t i = 0; i < Count; ++i) values[i] = all[i].get();
  return values;
}
Values Known() {
  constexpr std::int32_t unknown = -1;
  Values values = Current();
  for (std::size_t i = 0; i < Count; ++i) {
    if (IsUnsent(Option(i))) values[i] = unknown;
  }
  return values;
}
void Note(const Values& before) {
  if (ClientSession::Instance().userId.empty()) return;
  const Values now = Current();
  for (std::size_t i = 0; i < Count; ++i) {
    now[i] == before[i] ? Settings::Remove(KeyOf(i)) : Settings::SetInt(KeyOf(i), now[i]);
  }
}
bool IsUnsent(Option option) { return Settings::Has(KeyOf(option)); }
void Forget(Option option) { Settings::Remove(KeyOf(option)); }

bool TakeUnsent() {
  bool isAnyUnsent = false;
  for (std::size_t i = 0; i < Count; ++i) {
    if (!IsUnsent(Option(i))) continue;
    isAnyUnsent = true;
    const std::int32_t noted = Settings::Int(KeyOf(i));
    if (all[i].get() != noted) all[i].set(noted);
  }
  return isAnyUnsent;
}
}  // namespace ServerOptions
