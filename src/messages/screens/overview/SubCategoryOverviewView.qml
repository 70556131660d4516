import Zorna.Messages

SubCategoryOverview {
    id: view
    NewsCard { panel: view }
}
