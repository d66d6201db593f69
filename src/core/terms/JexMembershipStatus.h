/*
 * Names the membership levels, with None at 0 for a zeroed field.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(JexMembershipStatus, None, Plus, Premier)
