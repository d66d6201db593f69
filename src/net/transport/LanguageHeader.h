#pragma once
#include "engine/web/WebTransfer.h"

void AddLanguageHeader(WebHeaders& headers);  // adds nothing until the player has chosen a language
