#pragma once
#include "core/commands/BaseCommand.h"

// Asks whether to skip one of the later pages of founding a club, and if so exits the page with its current result.
Routine ConfirmExit(Ref<BaseCommand> page);
