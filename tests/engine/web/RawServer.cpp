/*
 * Serves scripted replies over plain sockets. The constructor opens a listening socket and a
 * thread that accepts clients; each client gets a thread that runs the serve callback and then
 * closes the socket. The destructor waits for these threads, so a callback that never returns
 * blocks it.
 */
#include "engine/web/RawServer.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

std::string RawServer::Connection::Read() {
  std::string request;
  // Stays at the largest possible value until the blank line after the headers has arrived, so the
  // loop goes on.
  std::size_t wanted = std::string::npos;
  char buffer[65536];
  while (request.size() < wanted) {
    const ssize_t count = recv(socket, buffer, sizeof buffer, 0);
    if (count <= 0) return {};
    request.append(buffer, std::size_t(count));
    const auto end = request.find("\r\n\r\n");
    if (end == request.npos || wanted != std::string::npos) continue;
    const auto length = request.find("Content-Length: ");
    // The 4 is the length of the blank line and the 16 that of "Content-Length: ". A match after
    // the end of the headers belongs to the body and is ignored.
    wanted = end + 4 + (length < end ? std::stoul(request.substr(length + 16)) : 0);
  }
  return request;
}
bool RawServer::Connection::Write(std::string_view bytes) {
  // Without MSG_NOSIGNAL, writing to a closed connection would end the process with SIGPIPE.
  return send(socket, bytes.data(), bytes.size(), MSG_NOSIGNAL) == ssize_t(bytes.size());
}
bool RawServer::Connection::WaitForClose() {
  pollfd waiting{socket, POLLIN, 0};
  char byte;
  return poll(&waiting, 1, 10'000) == 1 && recv(socket, &byte, 1, 0) <= 0;
}

RawServer::RawServer(std::function<void(Connection&)> serve)
    : serve(std::move(serve)), listening(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
  // Port 0 lets the system pick a free port, which getsockname reads back below.
  sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}};
  socklen_t size = sizeof address;
  bind(listening, reinterpret_cast<sockaddr*>(&address), size);
  listen(listening, 256);
  getsockname(listening, reinterpret_cast<sockaddr*>(&address), &size);
  port = ntohs(address.sin_port);
  accepting = std::thread([this] {
    for (int client; (client = accept(listening, nullptr, nullptr)) >= 0;) {
      connections.emplace_back([this, client] {
        Connection connection(client);
        this->serve(connection);
        close(client);
      });
    }
  });
}
RawServer::~RawServer() {
  // Makes the blocked accept fail, which ends its loop. That thread must be joined before the
  // vector is walked, as it adds to it.
  shutdown(listening, SHUT_RDWR);
  accepting.join();
  for (std::thread& connection : connections) connection.join();
  close(listening);
}
std::string RawServer::Url(std::string_view path) const {
  return "http://127.0.0.1:" + std::to_string(port) + std::string(path);
}
