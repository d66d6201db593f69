/*
 * Declares link types for playing alone; only the last carries data, a course id.
 */
#pragma once
#include <string>

#include "core/events/DeepLink.h"

struct PlaySpGameDeepLink : DeepLink {};
struct SinglePlayerCourseSelectionDeepLink : DeepLink {};
struct SinglePlayerCourseGameTypeDeepLink : DeepLink {
  std::string courseId;
};
