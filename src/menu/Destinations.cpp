/*
 * Turns a navigation target into the feature that the main menu should run. Find looks up the
 * link's type in a table whose rows pair a type with an opening function. That function returns a
 * command, an error dialog if the target is closed at the moment, or an empty Feature.
 */
#include "menu/Destinations.h"

#include <map>
#include <typeindex>

#include "account/SaveAccountDeepLink.h"
#include "account/SaveAccountPromptCommand.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "events/EventDeepLinks.h"
#include "menu/TopMainMenuCommand.h"
#include "options/PlayerPrefsHelper.h"
#include "options/PlayerPrefsKey.h"
#include "player/PlayerLogic.h"
#include "ui/dialogs/ErrorDialogCommand.h"

namespace Destinations {
using Open = std::function<Feature(TopMainMenuCommand* menu, const DeepLink& link)>;
using Row = std::pair<const std::type_index, Open>;

template <class Link>
static Row For(Feature (*open)(TopMainMenuCommand* menu, const Link& link)) {
  // The cast holds because the row's key is the typeid of the same Link, so Find hands this
  // function just links of that type.
  return {typeid(Link), [open](TopMainMenuCommand* menu, const DeepLink& link) {
            return open(menu, static_cast<const Link&>(link));
          }};
}

static Feature Refuse(TopMainMenuCommand* menu, const char* reason) {
  return ErrorDialogCommand::Create(menu, ZuzuStrings::oops(), StringTable::GetExpandedString(reason));
}

// The contest between clubs rests while another event of the club is running, and the battle is that event.
static Feature OpenTurfWar(TopMainMenuCommand* menu, const TurfWarDeepLink&) {
  return PlayerLogic::ActiveCCEvent() ? Refuse(menu, "error.text.inactiveEvent") : Feature();
}
static Feature OpenBattle(TopMainMenuCommand* menu, const BattleDeepLink&) {
  // Mirrors OpenTurfWar, so at a given moment one of the two targets is refused and the other
  // isn't.
  return PlayerLogic::ActiveCCEvent() ? Feature() : Refuse(menu, "error.text.inactiveEvent");
}
static Feature OpenSaveAccount(TopMainMenuCommand* menu, const SaveAccountDeepLink&) {
  // Just the value 1 marks a player as not bound.
  const bool isBound = PlayerPrefsHelper::GetInt(PlayerPrefsKey::UnBindedPlayer) != 1;
  if (isBound) return Refuse(menu, "SaveAccountPrompt.AlreadyBound");
  return SaveAccountPromptCommand::Create(menu, SaveAccountPromptCommand::DialogVariation::Default);
}

Feature Find(TopMainMenuCommand* menu, const DeepLink& link) {
  static const std::map<std::type_index, Open> rows{
      For(OpenTurfWar),
      For(OpenBattle),
      For(OpenSaveAccount),
  };
  // Matches the exact type: a class derived from a listed link needs a row of its own, or it gets
  // an empty Feature.
  const auto row = rows.find(typeid(link));
  return row == rows.end() ? Feature() : row->second(menu, link);
}
}  // namespace Destinations
