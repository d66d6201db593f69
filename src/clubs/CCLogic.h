#pragma once
#include "events/TurfWarData.h"

// Facts about the signed-in player's country club.
namespace CCLogic {
TurfWarData::TurfWarState TurfWarState();  // of the club's running contest
}
