#pragma once
#include "core/terms/EventCalendarType.h"

class BaseCommand;

// Explains a list of tournaments to whoever sees one of its kind for the first time.
void StartTournamentTour(BaseCommand* list, EventCalendarType type);
