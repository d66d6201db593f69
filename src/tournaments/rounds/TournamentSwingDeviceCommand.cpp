#include "tournaments/rounds/TournamentSwingDeviceCommand.h"

#include "menu/links/NotBuiltFeature.h"
#include "ui/BasePanel.h"

Routine TournamentSwingDeviceCommand::RunInternal() {
  return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: the choice of one to play with a swing device");
}
