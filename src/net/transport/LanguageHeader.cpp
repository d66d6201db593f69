#include "net/transport/LanguageHeader.h"

void AddLanguageHeader(WebHeaders& /*headers*/) {}
