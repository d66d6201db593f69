/*
 * Ties the chat panel class to its template path and factory.
 */
#include "clubs/chat/CCHomeChatPanel.h"

PANEL(CreateCCHomeChatPanel, CCHomeChatPanel, "CountryClubs/CCHomeChatPanel", BaseWidth)
