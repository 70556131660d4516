#pragma once

#include <gmock/gmock.h>

#include "practice/World.h"
#include "practice/tests/TestClient.h"
#include "practice/tests/TestFolder.h"

namespace zorna::practice {

/// A practice server and somebody who plays on it.
class GameTest : public testing::Test {
protected:
    Json Ask(const std::string& method, const std::string& path, const std::string& body = {}, int status = 200) {
        m_server.Visit([&](World& world) {
            const auto player = world.Session.Open.at(m_client.Headers["wm-game-session"]);
            m_client.Headers["api-security-token"] = world.Session.SecurityToken(player);
        });
        const auto reply = m_client.Send(method, m_server.At().Game + path, body);
        const std::string content = Body(reply);
        EXPECT_EQ(Status(reply), status) << path << " " << body << "\n" << content.substr(0, 500);
        return Json::parse(content, nullptr, false);
    }
    std::string Refusal(const std::string& method, const std::string& path, const std::string& body, int status = 409) {
        return Ask(method, path, body, status).at("errorTypes").at(0);
    }
    /// How many of a technology there are on the first player's home world.
    std::int64_t Amount(int technology) {
        std::int64_t amount = 0;
        m_server.Visit([&](World& world) { amount = world.Planets.Find(1).Level(technology); });
        return amount;
    }

    TestFolder m_folder;
    PracticeServer m_server{m_folder.Path};
    TestClient m_client{m_server};
};

}  // namespace zorna::practice
