#pragma once

namespace MobileConfigRepository {
bool CourseUnlockMode();  // whether courses unlock by level, as for players who joined after a configured date
}  // namespace MobileConfigRepository
