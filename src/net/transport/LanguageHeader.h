#pragma once
#include "engine/web/WebTransfer.h"

void AddLanguageHeader(WebHeaders& headers);  // once the player has chosen a language
