/*
 * Turns HTML line breaks into newlines and drops bold and italic tags; other tags stay in the
 * text.
 */
#include "clubs/info/ClubMessage.h"

#include "engine/data/Text.h"

std::string FormatClubMessage(std::string message) {
  for (const char* lineBreak : {"<br>", "<br/>"}) message = ReplaceAll(message, lineBreak, "\n");
  for (const char* mark : {"<b>", "</b>", "<i>", "</i>"}) message = ReplaceAll(message, mark, "");
  return message;
}
