#pragma once
#include "core/terms/EventCalendarType.h"

class BaseCommand;

// Explains a list of tournaments if the player sees this kind of list for the first time.
void StartTournamentTour(BaseCommand* list, EventCalendarType type);
