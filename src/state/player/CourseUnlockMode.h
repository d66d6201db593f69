#pragma once

// Whether courses open level by level for the player who is signed in.
namespace MobileConfigRepository {
bool CourseUnlockMode();  // courses are locked by level, for players who joined since a day
}  // namespace MobileConfigRepository
