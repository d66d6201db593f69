/*
 * Splits the reply at whitespace into two addresses; without a second word, forwardIP stays empty.
 */
#include "net/api/account/ClientIPRequest.h"

#include <sstream>

#include "net/transport/WWWWrapper.h"

void ClientIPRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  std::istringstream words(transfer.Text());
  words >> clientIP >> forwardIP;
}
