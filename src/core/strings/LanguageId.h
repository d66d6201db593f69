#pragma once
#include "engine/data/Enumeration.h"

ENUM(LanguageId, None, English, French, Spanish, German, PigLatin = 255)  // the last one is for testing
