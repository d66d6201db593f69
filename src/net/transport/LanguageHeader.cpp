/*
 * Writes the chosen language's code into the Accept-Language entry of the headers.
 */
#include "net/transport/LanguageHeader.h"

#include "core/strings/LocalizationLogic.h"

void AddLanguageHeader(WebHeaders& headers) {
  if (LocalizationLogic::hasSpecifiedLanguage()) headers["Accept-Language"] = LocalizationLogic::languageCode();
}
