import Zorna.Messages

NewsFeedListOverview {
    id: view
    NewsCard { panel: view }
}
