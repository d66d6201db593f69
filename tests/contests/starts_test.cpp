// The server as it starts and ends, without a connection.
#include <gtest/gtest.h>

#include "http/Listener.h"

// When something else of a start fails, the server ends while its listeners are only beginning.
TEST(Starting, AListenerCanEndAtOnce) {
  for (int i = 0; i < 1000; ++i) Listener([](const Request&) { return Reply{}; });
}
