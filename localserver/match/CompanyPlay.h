#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

// Company takes its turn: it aims, and at a later poll it swings. It waits until everybody has heard what came before.
void LetCompanyPlay(World& world, Courses& courses, Match& match);
