#pragma once
#include "core/commands/BaseCommand.h"

namespace ApparelUpgrade {
enum class Outcome { NotOffered, TooFewCoins, Failed, Upgraded };

bool IsOffered(const GameObject* clicked);

// Upgrades the piece whose upgrade button was clicked, if its tile still offers the upgrade.
RoutineOf<Outcome> Try(Ref<BaseCommand> parent, Ref<GameObject> clicked);
}  // namespace ApparelUpgrade
