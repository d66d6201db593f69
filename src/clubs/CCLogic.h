#pragma once
#include "events/TurfWarData.h"

// Facts about the signed-in player's country club.
namespace CCLogic {
bool IsClubAdministrator();  // its owner or a director

TurfWarData::TurfWarState TurfWarState();  // of the club's running contest
}  // namespace CCLogic
