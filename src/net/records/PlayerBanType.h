#pragma once
#include "engine/data/Enumeration.h"

// Why an account is disabled.
ENUM(PlayerBanType, PermaBan, Hour24, Hour72, Calendar, RequestedDeletion, DeletionPerfomed)
