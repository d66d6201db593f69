#pragma once
#include "core/commands/BaseCommand.h"

// The later pages of founding a club can be left out: asks, and then ends the page with the result that it has.
Routine ConfirmExit(Ref<BaseCommand> page);
